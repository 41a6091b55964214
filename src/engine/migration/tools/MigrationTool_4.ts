import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Before = {
  slides: {
    backgroundAssetId?: unknown;
    backgroundAssetId2?: unknown;
    background?: object | null;
  }[];
};

export class MigrationTool_4_BackgroundData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      if (slide.background) continue;
      const secondary = backgroundPart(slide.backgroundAssetId2);
      slide.background = {
        __type: 'BackgroundData',
        primary: backgroundPart(slide.backgroundAssetId),
        secondary,
        applyPrimaryBackgroundToFullPage: secondary.assetId === '',
      };
    }
    return presentation;
  }
}

function backgroundPart(assetId: unknown) {
  return { __type: 'PartialBackgroundData', assetId: typeof assetId === 'string' ? assetId : '' };
}
