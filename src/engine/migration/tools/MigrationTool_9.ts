import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { fontAssetData?: unknown[] | null } };

export class MigrationTool_9_OldLabelRenderParams extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    additionalFields(presentation).fontAssetData ??= [];
    return presentation;
  }
}
