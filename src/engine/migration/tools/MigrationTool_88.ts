import { isTextLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type Component = { type: string; aiGeneratedText?: string | null };
type Before = { slides: { components: Component[] }[] };

export class MigrationTool_88_VarnelLabelAiGeneratedText extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) {
      if (isTextLabel(component) && component.aiGeneratedText === undefined) component.aiGeneratedText = '';
    }
    return presentation;
  }
}
