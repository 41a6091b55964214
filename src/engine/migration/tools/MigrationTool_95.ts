import { MigrationToolBase } from './MigrationToolBase';

type DesignIds = { designId?: string | null; designCoverId?: string | null; designBlockId?: string | null };
type Before = { additionalFields: DesignIds };

export class MigrationTool_95_DeleteSavedDesignIds extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    delete presentation.additionalFields.designId;
    delete presentation.additionalFields.designCoverId;
    delete presentation.additionalFields.designBlockId;
    return presentation;
  }
}
