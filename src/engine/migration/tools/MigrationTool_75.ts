import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { smartAnalyticsGroupId?: string | null } };

export class MigrationTool_75_AddSmartAnalyticsGroups extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const fields = additionalFields(presentation);
    if (fields.smartAnalyticsGroupId === undefined) fields.smartAnalyticsGroupId = '';
    return presentation;
  }
}
