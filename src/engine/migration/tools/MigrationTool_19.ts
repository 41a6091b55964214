import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: object };

export class MigrationTool_19_ExtendAdditionalFields extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    Object.assign(presentation.additionalFields, {
      assetsBackgroundData: [],
      assetsClipartData: [],
      assetsFrameData: [],
      assetsMaskData: [],
      assetsThemePhotoData: [],
    });
    return presentation;
  }
}
