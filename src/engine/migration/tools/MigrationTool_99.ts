import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Before = { slides: { idFromDesign?: string; treatAsUnique?: boolean }[] };

export class MigrationTool_99_AddIdFromDesignAndTreatAsUniqueToSlide extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      slide.idFromDesign = '';
      slide.treatAsUnique = false;
    }
    return presentation;
  }

  reversePresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      delete slide.idFromDesign;
      delete slide.treatAsUnique;
    }
    return presentation;
  }
}
