import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { putAsidePhotos?: unknown[] | null } };

export class MigrationTool_103_AddPutAsidePhotosStoreInAdditionalFields extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    additionalFields(presentation).putAsidePhotos ||= [];
    return presentation;
  }

  reversePresentation(presentation: Partial<Before>): Partial<Before> {
    delete presentation.additionalFields?.putAsidePhotos;
    return presentation;
  }
}
