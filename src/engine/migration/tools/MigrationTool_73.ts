import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { badlyUploadedPhotos?: unknown[] | null } };

export class MigrationTool_73_BadlyUploadedPhotos extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const fields = additionalFields(presentation);
    if (fields.badlyUploadedPhotos === undefined) fields.badlyUploadedPhotos = [];
    return presentation;
  }
}
