import { expect, test, vi } from 'vitest';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { MigrationManagerVersion } from '@/engine/constants/MigrationManagerVersion';
import { latestVersion } from './eras/latestVersion';
import { MigrationManager } from './MigrationManager';
import { MigrationToolBase, type StoredDocument } from './tools/MigrationToolBase';
import { migrationTools } from './tools/table';

const context = { project: { id: 'p' }, productFamily: { id: 'f' } };

/** A chain of the real versions whose tools only note the version that they meet. */
function noting() {
  const manager = new MigrationManager(false, () => {});
  const met: unknown[] = [];
  class Noting extends MigrationToolBase {
    override migrateRawPresentation(presentation: StoredDocument): StoredDocument {
      met.push(presentation.version);
      return presentation;
    }
  }
  for (const version of manager.migrationToolMap.keys()) manager.migrationToolMap.set(version, new Noting());
  return { manager, met };
}

test('new documents carry the version of the last step', () => {
  MigrationManagerVersion.currentVersion = 0;
  const { migrationToolMap } = new MigrationManager(false, () => {});
  expect(MigrationManagerVersion.currentVersion).toBe(latestVersion);
  const versions = [...migrationToolMap.keys()];
  expect(versions).toHaveLength(migrationTools.length);
  expect(versions).toEqual(versions.toSorted((a, b) => a - b));
});

test.each([
  [undefined, [0, 1, 3]],
  [null, [0, 1, 3]],
  [10, [10, 11, 12]],
  [19, [19, 23, 24]],
  [50, [50, 51, 52]],
  [latestVersion, []],
  [latestVersion + 1, []],
])('a document of version %s passes all steps after it', (version, first) => {
  const steps = migrationTools.filter(([step]) => step > (version ?? 0)).length;
  const { manager, met } = noting();
  const document = { version, slides: [] };
  expect(manager.migrateRawPresentation(document, context)).toBe(document);
  expect(met).toHaveLength(steps);
  expect(met.slice(0, 3)).toEqual(first);
  expect(document.version).toBe(steps ? latestVersion : version);
});

test('a step knows its project only while it runs, also when it fails', () => {
  const { manager } = noting();
  const seen: unknown[] = [];
  class Failing extends MigrationToolBase {
    override migrateRawPresentation(): never {
      seen.push(this.projectData, this.productFamily);
      throw new Error('broken slide');
    }
  }
  const tool = new Failing();
  manager.migrationToolMap.set(4, tool);
  const document = {};
  expect(() => manager.migrateRawPresentation(document, context)).toThrow('broken slide');
  expect(seen).toEqual([context.project, context.productFamily]);
  expect([tool.projectData, tool.productFamily]).toEqual([null, null]);
  expect(document).toEqual({ version: 3 });
});

test('what a step returns goes on, and nothing stops the migration', () => {
  const { manager, met } = noting();
  const other: StoredDocument = { id: 'other' };
  const tool = new MigrationToolBase();
  manager.migrationToolMap.set(102, tool);
  tool.migrateRawPresentation = () => other;
  expect(manager.migrateRawPresentation({ version: 101 }, context)).toBe(other);
  expect(other).toEqual({ id: 'other', version: latestVersion });
  expect(met[0]).toBe(102);

  const handleEvent = vi.spyOn(YolEditorEventLogger, 'handleEvent');
  tool.migrateRawPresentation = () => undefined as never;
  expect(() => manager.migrateRawPresentation({ version: 101 }, context)).toThrow('(version: 102)');
  expect(handleEvent).toHaveBeenCalledWith({
    event: "migration tool haven't returned migrated object (version: 102)",
    level: 'error',
    trackAsError: true,
  });
});
