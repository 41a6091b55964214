import { colorText } from './colorText';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, userCelebrations } from './walk';

type Celebration = { color?: unknown; decoratorColor?: unknown; textColor?: string };
type Before = {
  globalComponents: { type: string; celebrationColor?: unknown }[];
  additionalFields: { userCelebrations?: Celebration[] | null };
};

export class MigrationTool_37_AddTextCelebrationColor extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const calendar = globalComponents(presentation).find(({ type }) => type === 'CalendarCompData');
    const textColor = colorText(calendar?.celebrationColor);
    for (const celebration of userCelebrations(presentation)) {
      if (celebration.color === undefined) delete celebration.decoratorColor;
      else celebration.decoratorColor = celebration.color;
      delete celebration.color;
      celebration.textColor = textColor;
    }
    return presentation;
  }
}
