import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: { fontAssetData?: unknown[] | null } };

export class MigrationTool_9_OldLabelRenderParams extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    presentation.additionalFields.fontAssetData ??= [];
    return presentation;
  }
}
