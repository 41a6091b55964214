import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: object };

export class MigrationTool_19_ExtendAdditionalFields extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    Object.assign(additionalFields(presentation), {
      assetsBackgroundData: [],
      assetsClipartData: [],
      assetsFrameData: [],
      assetsMaskData: [],
      assetsThemePhotoData: [],
    });
    return presentation;
  }
}
