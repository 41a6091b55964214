import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: { usedPhotos?: unknown[] | null } };

export class MigrationTool_72_UsedPhotos extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const { additionalFields } = presentation;
    if (additionalFields.usedPhotos === undefined) additionalFields.usedPhotos = [];
    return presentation;
  }
}
