import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Before = { slides: { layoutMode?: string }[] };

export class MigrationTool_55_AddSlideLayoutStateToSlideData_AddSlideLayoutStateToSlideData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) slide.layoutMode = 'twoAreas';
    return presentation;
  }
}
