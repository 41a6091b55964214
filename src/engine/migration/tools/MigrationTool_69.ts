import { MigrationToolBase } from './MigrationToolBase';

type Before = { loadedSaveDebugData?: { projectValidationStatus?: string | null } | null };

export class MigrationTool_69_SaveValidationStatusWithProjects extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    if (presentation.loadedSaveDebugData) presentation.loadedSaveDebugData.projectValidationStatus ||= '';
    return presentation;
  }
}
