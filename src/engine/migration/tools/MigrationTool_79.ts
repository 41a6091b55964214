import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type SlideLayoutExtraData = { dynamicLayoutMargin?: number | null; dynamicLayoutPhotosGap?: number | null };
type Before = { slides: { slideLayoutExtraData?: SlideLayoutExtraData | null }[] };

export class MigrationTool_79_SlideMarginAndPhotosGap extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      const extraData = (slide.slideLayoutExtraData ||= emptyExtraData());
      extraData.dynamicLayoutMargin ||= null;
      extraData.dynamicLayoutPhotosGap ||= null;
    }
    return presentation;
  }
}

function emptyExtraData(): SlideLayoutExtraData & Record<string, unknown> {
  return {
    __type: 'SlideLayoutExtraData',
    primaryLayoutAssetId: '',
    primaryLayoutTagId: '',
    secondaryLayoutAssetId: '',
    secondaryLayoutTagId: '',
  };
}
