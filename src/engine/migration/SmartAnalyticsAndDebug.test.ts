import { expect, test, vi } from 'vitest';
import { SmartAnalyticsAndDebugData } from '@/engine/model/project/SmartAnalyticsAndDebugData';
import { SmartAnalyticsAndDebug } from './SmartAnalyticsAndDebug';

const cluster = (id: string, averageCreationTime: number) => ({
  id,
  clusterType: 'CLUSTER_WITH_EXIF_CREATE_TIME',
  photos: [{ name: `${id}.jpg`, exifCreateTime: { createTimeMs: averageCreationTime } }],
  weight: { averageCreationTime, clusterDeltaCreationDate: 90_061_000 },
});

test('each algorithm keeps its steps, and a simplified log only what they changed', () => {
  const data = new SmartAnalyticsAndDebugData();
  const recorder = new SmartAnalyticsAndDebug({ getDataStore: () => data, allowSendDeveloperDebugData: () => true });
  recorder.logClusteringDebugData('split', [cluster('a', 1000), cluster('b', 2000)], 'by day');
  recorder.logClusteringDebugData('split', [cluster('a', 1000), cluster('b', 3000)], 'by hour');
  recorder.logClusteringDebugData('merge', [cluster('a', 1000)], 'small ones');
  recorder.simplifyLogData();

  const steps = data.algorithmsDebugData.map(({ algorithmName, clusteringIteration }) => [
    algorithmName,
    clusteringIteration.map(({ message, clusters }) => [message, clusters.pluck('id')]),
  ]);
  expect(steps).toEqual([
    [
      'split',
      [
        ['by day', ['a', 'b']],
        ['by hour', ['b']],
      ],
    ],
    ['merge', [['small ones', ['a']]]],
  ]);
  const summary = data.algorithmsDebugData.get(0)!.clusteringIteration.get(0)!.clusters.get(0)!;
  expect(summary).toMatchObject({ size: 1, clusterDeltaCreationDate: '1 d 1 h 1 min 1 s' });
  expect(summary.photos.pluck('uri')).toEqual(['a.jpg']);
});

test('switched off, it does not even ask for the record', () => {
  const getDataStore = vi.fn<() => never>();
  const recorder = new SmartAnalyticsAndDebug({ getDataStore, allowSendDeveloperDebugData: () => false });
  recorder.logClusteringDebugData('split', [cluster('a', 1000)], 'by day');
  recorder.simplifyLogData();
  expect(getDataStore).not.toHaveBeenCalled();
});
