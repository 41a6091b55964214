import { MigrationToolBase } from './MigrationToolBase';

type Before = { useShortSlideIds?: boolean | null };

export class MigrationTool_61_AddUseShortSlideToPresentation extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    if (presentation.useShortSlideIds === undefined) presentation.useShortSlideIds = false;
    return presentation;
  }
}
