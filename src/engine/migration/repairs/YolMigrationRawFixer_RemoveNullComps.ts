import { MigrationManagerLogger } from './MigrationManagerLogger';
import { YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

/** Old saves left empty places among the components of slides, which the migration tools can't pass. */
export class YolMigrationRawFixer_RemoveNullComps extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_RemoveNullComps';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    let foundNull = false;
    for (const slide of presentation.slides) {
      const components = slide.components.filter(Boolean);
      if (components.length === slide.components.length) continue;
      slide.components = components;
      foundNull = true;
    }
    if (foundNull) MigrationManagerLogger.logIfComponentIsNullBeforeRunMigrationTools();
    return presentation;
  }
}
