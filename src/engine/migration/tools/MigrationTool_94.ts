import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type DesignIds = { designId?: string | null; designCoverId?: string | null; designBlockId?: string | null };
type Before = { additionalFields: DesignIds };

/** The next step removes the three ids again. */
export class MigrationTool_94_ProjectReloadOnAttributeChangeAlteringDesignAdditionalFieldsExtension extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    Object.assign(additionalFields(presentation), { designId: null, designCoverId: null, designBlockId: null });
    return presentation;
  }
}
