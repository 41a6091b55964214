import { getSlides, YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

export class YolMigrationRawFixer_RemoveEmptyCliparts extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_RemoveEmptyCliparts';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    for (const slide of getSlides(presentation)) {
      slide.components = slide.components.filter(({ type, assetId }) => type !== 'clipart' || assetId);
    }
    return presentation;
  }
}
