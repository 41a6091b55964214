import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type DesignIds = { designId?: string | null; designCoverId?: string | null; designBlockId?: string | null };
type Before = { additionalFields: DesignIds };

export class MigrationTool_95_DeleteSavedDesignIds extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const fields = additionalFields(presentation);
    delete fields.designId;
    delete fields.designCoverId;
    delete fields.designBlockId;
    return presentation;
  }
}
