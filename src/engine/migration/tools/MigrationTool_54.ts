import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type Before = { slides: { components: { type: string; isCalledResetImageRectToFill?: boolean | null }[] }[] };

export class MigrationTool_54_AddDefaultImageRectResetStatus extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) {
      if (component.type === 'contentImage' && component.isCalledResetImageRectToFill === undefined) {
        component.isCalledResetImageRectToFill = true;
      }
    }
    return presentation;
  }
}
