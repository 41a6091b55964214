import { isTextLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type Before = { slides: { components: { type: string; fontSizesLimitedFromCT?: boolean }[] }[] };

export class MigrationTool_71_VarnelLabelFontSizeCT extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) {
      if (isTextLabel(component)) component.fontSizesLimitedFromCT = false;
    }
    return presentation;
  }
}
