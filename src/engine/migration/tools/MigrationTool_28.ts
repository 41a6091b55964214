import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Before = { slides: { wasVisisted?: unknown; wasVisited?: unknown }[] };

export class MigrationTool_28_SpellingFixSlideVisited extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      if (slide.wasVisisted !== undefined) slide.wasVisited = slide.wasVisisted;
      delete slide.wasVisisted;
    }
    return presentation;
  }
}
