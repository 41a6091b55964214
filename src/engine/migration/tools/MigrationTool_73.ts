import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: { badlyUploadedPhotos?: unknown[] | null } };

export class MigrationTool_73_BadlyUploadedPhotos extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const { additionalFields } = presentation;
    if (additionalFields.badlyUploadedPhotos === undefined) additionalFields.badlyUploadedPhotos = [];
    return presentation;
  }
}
