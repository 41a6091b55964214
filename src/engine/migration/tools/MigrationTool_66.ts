import { MigrationToolBase } from './MigrationToolBase';

type Before = { loadedSaveDebugData?: { badlyDecodedOrIncorrectSizePhotos?: unknown[] | null } | null };

export class MigrationTool_66_DebugBadlyDecodedOrIncorrectSizePhotos extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    if (presentation.loadedSaveDebugData) presentation.loadedSaveDebugData.badlyDecodedOrIncorrectSizePhotos ||= [];
    return presentation;
  }
}
