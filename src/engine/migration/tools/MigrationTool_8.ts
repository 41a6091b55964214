import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: { userCelebrations?: unknown[] | null } };

export class MigrationTool_8_CalendarUserCelebrationsFix extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    presentation.additionalFields.userCelebrations ??= [];
    return presentation;
  }
}
