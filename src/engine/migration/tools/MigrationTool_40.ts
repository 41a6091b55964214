import { colorText } from './colorText';
import { MigrationToolBase } from './MigrationToolBase';
import { userCelebrations } from './walk';

type Before = { additionalFields: { userCelebrations?: { textColor?: string | number }[] | null } };

export class MigrationTool_40_FixUserCelebrationColors extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const celebration of userCelebrations(presentation)) {
      if (typeof celebration.textColor === 'number') celebration.textColor = colorText(celebration.textColor);
    }
    return presentation;
  }
}
