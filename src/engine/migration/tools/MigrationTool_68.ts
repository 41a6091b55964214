import { MigrationToolBase } from './MigrationToolBase';

type Before = { additionalFields: { projectSettings?: object | null } };

export class MigrationTool_68_ProjectSettingsData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    if (presentation.additionalFields.projectSettings === undefined) {
      presentation.additionalFields.projectSettings = {
        __type: 'ProjectSettingsData',
        dynamicLayoutPhotosGap: { value: null, isEnabled: false },
        dynamicLayoutMargin: { value: null, isEnabled: false },
        desiredPagesCount: { value: null, isEnabled: false },
        slidesBackgroundColor: { value: null, isEnabled: false },
        photosFrame: { value: null, isEnabled: false },
        fonts: { value: null, isEnabled: false },
        photosDensity: { value: null, isEnabled: false },
        photoSelectionMode: { value: null, isEnabled: false },
        defaultFontPreset: null,
        savedFontsPresets: [],
        recentlyUsedColors: [],
        recentlyUsedFontsFamily: [],
      };
    }
    return presentation;
  }
}
