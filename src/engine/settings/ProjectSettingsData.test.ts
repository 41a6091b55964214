import { expect, test } from 'vitest';
import { MigrationTool_68_ProjectSettingsData } from '@/engine/migration/tools/MigrationTool_68';
import { ProjectSettingsData } from './ProjectSettingsData';

test('new project settings are those that a migration gave to older documents', () => {
  const migrated = new MigrationTool_68_ProjectSettingsData().migrateRawPresentation({ additionalFields: {} });
  expect(JSON.stringify(new ProjectSettingsData())).toBe(JSON.stringify(migrated.additionalFields.projectSettings));
});
