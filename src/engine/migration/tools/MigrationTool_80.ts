import { isTextLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = {
  type: string;
  fontSizesLimitedFromCT?: boolean | null;
  availableFontSizesFromCT?: number[] | null;
};
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

/** From here on null allows all font sizes, and an empty list fixes the size that the label has. */
export class MigrationTool_80_VarnelLabelAvailableFontSizes extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...slideComponents(presentation), ...globalComponents(presentation)]) {
      if (!isTextLabel(component)) continue;
      component.availableFontSizesFromCT ||= null;
      if (component.fontSizesLimitedFromCT) component.availableFontSizesFromCT = [];
      delete component.fontSizesLimitedFromCT;
    }
    return presentation;
  }
}
