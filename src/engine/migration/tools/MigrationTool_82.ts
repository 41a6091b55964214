import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Before = { slides: { extraData?: object | null }[] };

export class MigrationTool_82_Add_Missing_SlideExtraData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      // Stored without a type name, unlike other records.
      slide.extraData ||= { wasConfigScriptImageSizeReadyHandlerCalled: false };
    }
    return presentation;
  }
}
