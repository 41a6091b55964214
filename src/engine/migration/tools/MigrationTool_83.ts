import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Before = { slides: { smartThemePageConfig?: object | null }[] };

export class MigrationTool_83_Add_SmartThemePageConfig extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      slide.smartThemePageConfig ||= { __type: 'SmartThemePageConfig', slideExcludedFromSmart: false };
    }
    return presentation;
  }
}
