import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Before = { slides: { slideLayoutExtraData?: object | null }[] };

export class MigrationTool_77_AddSlideLayoutExtraData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      slide.slideLayoutExtraData ||= {
        __type: 'SlideLayoutExtraData',
        primaryLayoutAssetId: '',
        primaryLayoutTagId: '',
        secondaryLayoutAssetId: '',
        secondaryLayoutTagId: '',
      };
    }
    return presentation;
  }
}
