import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { userCelebrations?: unknown[] | null } };

export class MigrationTool_8_CalendarUserCelebrationsFix extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    additionalFields(presentation).userCelebrations ??= [];
    return presentation;
  }
}
