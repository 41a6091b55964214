import {
  forEachComponent,
  getSlides,
  YolMigrationRawFixerBase,
  type RawPresentation,
} from './YolMigrationRawFixerBase';

/** Old phone apps saved components and backgrounds without the page box that their place refers to. */
export class YolMigrationRawFixer_FixMobileMissingCoordinateTypes extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_FixMobileMissingCoordinateTypes';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    for (const { background } of getSlides(presentation)) {
      for (const part of [background?.primary, background?.secondary]) {
        if (part) part.coordinateType ||= 'bleedBox';
      }
    }
    forEachComponent(presentation, (component) => {
      component.coordinateType ||= 'contentBox';
    });
    return presentation;
  }
}
