import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Before = { slides: { layoutMode?: string }[] };

export class MigrationTool_57_RenameSlideLayoutModeInSlideData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      if (slide.layoutMode === 'twoAreas') slide.layoutMode = 'singlePage';
      else if (slide.layoutMode === 'oneArea') slide.layoutMode = 'fullSpread';
    }
    return presentation;
  }
}
