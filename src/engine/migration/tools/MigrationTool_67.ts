import { MigrationToolBase } from './MigrationToolBase';

type Before = { loadedSaveDebugData?: { photosUploadedFromCorruptedBrowser?: unknown[] | null } | null };

export class MigrationTool_67_DebugPhotosUploadedFromCorruptedBrowser extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    if (presentation.loadedSaveDebugData) presentation.loadedSaveDebugData.photosUploadedFromCorruptedBrowser ||= [];
    return presentation;
  }
}
