import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { slideIdsAffectedByLayoutRecomposition?: string[] } };

export class MigrationTool_91_LayoutRecompositionAdditionalFieldsExtension extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    additionalFields(presentation).slideIdsAffectedByLayoutRecomposition = [];
    return presentation;
  }
}
