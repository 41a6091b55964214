import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: { slideIdsAffectedByLayoutRecomposition?: string[] } };

export class MigrationTool_91_LayoutRecompositionAdditionalFieldsExtension extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    presentation.additionalFields.slideIdsAffectedByLayoutRecomposition = [];
    return presentation;
  }
}
