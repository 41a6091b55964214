import { MigrationToolBase } from './MigrationToolBase';

type DesignIds = { designId?: string | null; designCoverId?: string | null; designBlockId?: string | null };
type Before = { additionalFields: DesignIds };

/** The next step removes the three ids again. */
export class MigrationTool_94_ProjectReloadOnAttributeChangeAlteringDesignAdditionalFieldsExtension extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    presentation.additionalFields.designId = null;
    presentation.additionalFields.designCoverId = null;
    presentation.additionalFields.designBlockId = null;
    return presentation;
  }
}
