import { getSlides, YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

/** Of slide components with one id the first stays. Global components are not compared. */
export class YolMigrationRawFixer_RemoveDuplicatedComps extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_RemoveDuplicatedComps';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    const existingIds = new Set<string>();
    const logs: string[] = [];
    getSlides(presentation).forEach((slide, slideIdx) => {
      slide.components = slide.components.filter(({ id, type }) => {
        // Components without an id have nothing in common: each is somebody's photo or text.
        if (id === undefined || id === null || id === '') return true;
        if (existingIds.has(id)) {
          logs.push(`removed duplicated component, slideIdx: ${slideIdx}, type: ${type}, id: ${id}`);
          return false;
        }
        existingIds.add(id);
        return true;
      });
    });
    if (logs.length > 0) this.log(logs.join('\n'));
    return presentation;
  }
}
