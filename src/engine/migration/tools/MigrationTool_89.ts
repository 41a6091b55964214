import { isTextLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents } from './walk';

type Component = { type: string; aiGeneratedText?: string | null };
type Before = { globalComponents: Component[] };

export class MigrationTool_89_GlobalVarnelLabelAiGeneratedText extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of globalComponents(presentation)) {
      if (isTextLabel(component) && component.aiGeneratedText === undefined) component.aiGeneratedText = '';
    }
    return presentation;
  }
}
