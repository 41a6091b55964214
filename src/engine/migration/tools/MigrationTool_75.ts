import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: { smartAnalyticsGroupId?: string | null } };

export class MigrationTool_75_AddSmartAnalyticsGroups extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const { additionalFields } = presentation;
    if (additionalFields.smartAnalyticsGroupId === undefined) additionalFields.smartAnalyticsGroupId = '';
    return presentation;
  }
}
