import { MigrationToolBase } from './MigrationToolBase';

type Before = { themeDesignId?: unknown; themeCoverDesignId?: unknown; themeBlockDesignId?: unknown };

export class MigrationTool_45_SaveThemeIdInsteadOfDesignId extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    delete presentation.themeDesignId;
    delete presentation.themeCoverDesignId;
    delete presentation.themeBlockDesignId;
    return presentation;
  }
}
