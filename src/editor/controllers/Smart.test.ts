/*
 * Drives the smart creation from start to end against a hand-made editor store and an engine that
 * can be told to fail or to leave photos unused. `start` builds it all and records the calls in
 * `steps`, so that a test can check their order. Progress texts run on timers, so the clock is
 * faked and moved by hand. The tests cover three endings: a smart presentation, an ordinary
 * project in its place, and a creation that stops at once.
 */
import { action, observable } from 'mobx';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EditorMode } from '@/common/EditorMode';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import type { SmartInputPhoto } from '@/engine/smart/build/SmartInputPhoto';
import { installTexts, t } from '@/i18n/t';
import { HttpClientError } from '@/platform/http';
import { Smart, type SmartHost } from './Smart';
import { SmartConfiguration } from './SmartConfiguration';

beforeAll(() => installTexts('en', 'quillmere'));
// Each progress text stays for three seconds, which the tests would otherwise have to wait out.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const photosLimit = { min: 10, max: 40 };

interface Situation {
  /** What the engine throws. */
  failure?: Error;
  canCreatePlainProject?: boolean;
  /** Positions among the chosen photos. */
  unused?: number[];
  /** How often a slot shows an unused photo all the same. */
  shownCopies?: number;
}

function start({ failure, canCreatePlainProject = true, unused = [], shownCopies = 0 }: Situation = {}) {
  const steps: string[] = [];
  const photo = { toServerJson: () => ({ id: 'a', width: 3, location: 'Rome' }) } as unknown as DevicePhoto;
  // Two photos are selected but just `a` is synced, so `gone` stands for a photo that the device
  // no longer has.
  const photoStore = {
    sync: { syncedPhotos: new Map([['a', photo]]) },
    selection: { selectedPhotoIds: ['a', 'gone'], unselectPhoto: (id: string) => void steps.push(`unselect ${id}`) },
  };
  const projectPhotos = new ProjectPhotos(photoStore);
  const settings = { mobileSetPagesBasedOnPhotosCountMode: false };
  // What the engine was handed, for comparison.
  const given: SmartInputPhoto[] = [];
  // With `deep: false` the store's own fields are observable while the objects in them stay as
  // they are, so the tests and the code under test share the same `settings` and `projectPhotos`.
  const editorStore = observable(
    {
      services: { errorTracking: { logError: vi.fn<() => void>(), logWarning: vi.fn<() => void>() } },
      dependencies: { photoStore },
      mode: EditorMode.NEW,
      openProjectProgressText: '',
      productFamily: null,
      product: null,
      project: null,
      assets: null,
      presentation: {
        toServerJSON: () => ({}),
        getNumberOfPhotosByUuid: () => shownCopies,
        autoSetPagesFromInitialPhotoSelection: () => void steps.push('cut pages'),
        updateSlidesForNewPhotoSelection: async (isSmart: boolean) => void steps.push(`fill slots, smart: ${isSmart}`),
      },
      projectPhotos,
      getEditorBridge: () => ({
        settings,
        async recalculateNewPresentationAfterPhotosSelection(
          segments: EditorSegments,
          photos: readonly SmartInputPhoto[],
          onProgress: (fraction: number) => void,
        ) {
          given.push(...photos);
          // Reported before the failure, so a failing engine has made some progress, too.
          onProgress(0.33);
          if (failure) throw failure;
          onProgress(0.66);
          // The engine answers with the ids it was given, so positions are turned into those.
          const unusedPhotosId = unused.map((index) => photos[index]!.id);
          return { ...segments, smart: { ...segments.smart, isAfterSmart: true, unusedPhotosId } };
        },
      }),
      updateFromJSON: action(({ smart: segment }: EditorSegments) => {
        // `smart` is declared further down, which works because this runs only after a creation
        // was started.
        steps.push('take over');
        smart.smartConfiguration = new SmartConfiguration(segment);
      }),
      async createNewProject() {
        steps.push('create plain project');
        return canCreatePlainProject;
      },
    },
    {},
    { deep: false },
  );
  // The cast lets the store leave out what these tests don't touch.
  const smart = new Smart(editorStore as unknown as SmartHost);
  action(() => {
    // Not yet after smart, which is what makes `shouldRunSmartCreation` true at the beginning.
    smart.smartConfiguration = new SmartConfiguration({ photosLimit, isAfterSmart: false, unusedPhotosId: [] });
  })();
  // Stays `runs` until the creation settles, then holds its result or its error. A rejection is
  // caught here as well, so `run` itself doesn't reject.
  let ending: unknown = 'runs';
  const run = () =>
    smart.createSmartPresentation('YOL').then(
      (result) => (ending = result),
      (error) => (ending = error),
    );
  return { smart, editorStore, projectPhotos, settings, steps, given, run, getEnding: () => ending };
}

test('every text of the progress can be read, and the last one too', async () => {
  const { smart, editorStore, run, getEnding } = start();
  expect([smart.shouldRunSmartCreation, smart.smartPhotosLimit]).toEqual([true, photosLimit]);
  // Not awaited: the creation ends only when the clock is moved, so waiting here would never
  // finish.
  void run();
  const seen = [editorStore.openProjectProgressText];
  // The first text is there at once, the second after 3 seconds and the third after 6.
  for (let tick = 0; tick < 2; tick += 1) {
    await vi.advanceTimersByTimeAsync(3000);
    seen.push(editorStore.openProjectProgressText);
  }
  expect(seen).toEqual([
    t('editor:smartProgressClustering.text'),
    t('editor:smartProgressBuilding.text'),
    t('editor:smartProgressCreating.text'),
  ]);
  // The third text came at 6 seconds and has its time until 9. One millisecond earlier the
  // creation still runs.
  await vi.advanceTimersByTimeAsync(2999);
  expect(getEnding()).toBe('runs');
  await vi.advanceTimersByTimeAsync(1);
  // A timer count of 0 shows that the interval was stopped.
  expect([getEnding(), smart.shouldRunSmartCreation, vi.getTimerCount()]).toEqual([true, false, 0]);
});

test('the engine knows the photos by their uuids, also one that is gone', async () => {
  const { projectPhotos, given, run } = start();
  void run();
  await vi.advanceTimersByTimeAsync(9000);
  // The missing photo keeps its place in the list with its id and an empty score, but without
  // width or location.
  expect(given).toEqual([
    { id: projectPhotos.getUuid('a'), width: 3, location: 'Rome', colorScore: '' },
    { id: projectPhotos.getUuid('gone'), colorScore: '' },
  ]);
});

test.each([
  ['is forgotten', 0, ['gone']],
  ['keeps its place when another copy of it has one', 1, ['a', 'gone']],
])('a photo that found no place %s', async (_case, shownCopies, expected) => {
  // Position 0 is photo `a`. It is unselected in both cases, and the copies shown decide whether
  // the project still keeps its id.
  const { projectPhotos, steps, run } = start({ unused: [0], shownCopies });
  void run();
  await vi.advanceTimersByTimeAsync(9000);
  expect(steps).toEqual(['take over', 'unselect a']);
  expect(projectPhotos.getIds()).toEqual(expected);
});

test('when the engine fails, the photos fill an ordinary project', async () => {
  const { smart, settings, steps, run, getEnding } = start({ failure: new Error('Invalid pages settings') });
  void run();
  // Six seconds are enough here, against nine for a success: the engine threw before its second
  // report.
  await vi.advanceTimersByTimeAsync(6000);
  // The project has to exist before pages are cut for the photos and the slots are filled. Nothing
  // was taken over from the engine.
  expect(steps).toEqual(['create plain project', 'cut pages', 'fill slots, smart: false']);
  expect([getEnding(), smart.isSmartMode, settings.mobileSetPagesBasedOnPhotosCountMode]).toEqual([true, false, true]);
});

test('when that project cannot be created either, all stays for another try', async () => {
  const { smart, settings, steps, run, getEnding } = start({ failure: new Error(), canCreatePlainProject: false });
  // Can be awaited although the clock stands still, so this ending doesn't wait for the texts to
  // be read.
  await run();
  expect([getEnding(), steps, vi.getTimerCount()]).toEqual([false, ['create plain project'], 0]);
  // The configuration and the page setting are as they were before, so the creation can be started
  // again.
  expect([smart.shouldRunSmartCreation, settings.mobileSetPagesBasedOnPhotosCountMode]).toEqual([true, false]);
});

test('a failed request ends the creation at once', async () => {
  const failure = new HttpClientError('Network Error');
  // The kind of error decides: a plain one leads to an ordinary project, this one is passed on to
  // the caller.
  const { smart, steps, run, getEnding } = start({ failure });
  await run();
  // The same error comes out, no step was taken, and no timer is left running.
  expect([getEnding(), steps, vi.getTimerCount()]).toEqual([failure, [], 0]);
  expect(smart.smartConfiguration?.isSmartCreationUnsuccessful).toBe(true);
});
