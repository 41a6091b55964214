import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { usedPhotos?: unknown[] | null } };

export class MigrationTool_72_UsedPhotos extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const fields = additionalFields(presentation);
    if (fields.usedPhotos === undefined) fields.usedPhotos = [];
    return presentation;
  }
}
