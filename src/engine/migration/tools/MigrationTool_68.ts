import { MigrationToolBase } from './MigrationToolBase';
import { additionalFields } from './walk';

type Before = { additionalFields: { projectSettings?: object | null } };

export class MigrationTool_68_ProjectSettingsData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const fields = additionalFields(presentation);
    if (fields.projectSettings === undefined) {
      fields.projectSettings = {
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
