import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import { YolMigrationRuntimeFixerBase } from './YolMigrationRuntimeFixerBase';

/** Slide ids are random here, so there is no counter to bring up to date. The pass keeps its place in the order. */
export class YolMigrationRuntimeFixer_UpdateShortSlideIdsCounter extends YolMigrationRuntimeFixerBase {
  readonly name = 'YolMigrationRuntimeFixer_UpdateShortSlideIdsCounter';

  fixPresentation(presentation: PresentationModel): PresentationModel {
    return presentation;
  }
}
