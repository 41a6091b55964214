import { isTextLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents } from './walk';

type Component = { type: string; letterSpacing?: number | null; lineHeight?: number | null };
type Before = { globalComponents: Component[] };

export class MigrationTool_85_GlobalVarnelLabelLetterSpacingAndLineHeight extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of globalComponents(presentation)) {
      if (!isTextLabel(component)) continue;
      if (component.letterSpacing === undefined) component.letterSpacing = 0;
      if (component.lineHeight === undefined) component.lineHeight = 0;
    }
    return presentation;
  }
}
