import { expect, test } from 'vitest';
import type { AFDataObject } from '@/engine/base/AFDataObject';
import { MigrationTool_68_ProjectSettingsData } from '@/engine/migration/tools/MigrationTool_68';
import { ProjectSettingsData } from '@/engine/settings/ProjectSettingsData';
import { AssetsModel } from './AssetsModel';
import { CollectionItem } from './CollectionItem';

test.each<[AFDataObject, string]>([
  [
    new AssetsModel(),
    '{"__type":"AssetsModel","background":[],"clipart":[],"font":[],"frame":[],"mask":[],"layout":[],"themePhoto":[]}',
  ],
  [
    new CollectionItem(),
    '{"__type":"CollectionItem","id":"","name":"","size":null,"exifCreateTime":null,"socialPublishTime":null}',
  ],
])('a new record is written in the form that stored documents have: $__type', (record, text) => {
  expect(JSON.stringify(record)).toBe(text);
});

test('new project settings are those that a migration gave to older documents', () => {
  const migrated = new MigrationTool_68_ProjectSettingsData().migrateRawPresentation({ additionalFields: {} });
  expect(JSON.stringify(new ProjectSettingsData())).toBe(JSON.stringify(migrated.additionalFields.projectSettings));
});
