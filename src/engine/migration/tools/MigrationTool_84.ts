import { isTextLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type Component = { type: string; letterSpacing?: number | null; lineHeight?: number | null };
type Before = { slides: { components: Component[] }[] };

export class MigrationTool_84_VarnelLabelLetterSpacingAndLineHeight extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) {
      if (!isTextLabel(component)) continue;
      if (component.letterSpacing === undefined) component.letterSpacing = 0;
      if (component.lineHeight === undefined) component.lineHeight = 0;
    }
    return presentation;
  }
}
