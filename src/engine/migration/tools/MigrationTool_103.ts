import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: { putAsidePhotos?: unknown[] | null } };

export class MigrationTool_103_AddPutAsidePhotosStoreInAdditionalFields extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    presentation.additionalFields.putAsidePhotos ||= [];
    return presentation;
  }

  reversePresentation(presentation: Partial<Before>): Partial<Before> {
    delete presentation.additionalFields?.putAsidePhotos;
    return presentation;
  }
}
