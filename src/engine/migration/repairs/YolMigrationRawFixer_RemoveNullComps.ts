import { MigrationManagerLogger } from './MigrationManagerLogger';
import { getSlides, YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

/** Old saves left empty places among the components of slides. */
export class YolMigrationRawFixer_RemoveNullComps extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_RemoveNullComps';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    let foundNull = false;
    for (const slide of getSlides(presentation)) {
      const components = slide.components.filter(Boolean);
      if (components.length === slide.components.length) continue;
      slide.components = components;
      foundNull = true;
    }
    if (foundNull) MigrationManagerLogger.logIfComponentIsNullBeforeRunMigrationTools();
    return presentation;
  }
}
