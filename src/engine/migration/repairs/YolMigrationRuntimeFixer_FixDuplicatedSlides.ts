import { SlideDataId } from '@/engine/lookup/SlideDataId';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import { YolMigrationRuntimeFixerBase } from './YolMigrationRuntimeFixerBase';

/** The first slide with an id keeps it, so the selected slide stays selected. */
export class YolMigrationRuntimeFixer_FixDuplicatedSlides extends YolMigrationRuntimeFixerBase {
  readonly name = 'YolMigrationRuntimeFixer_FixDuplicatedSlides';

  fixPresentation(presentation: PresentationModel): PresentationModel {
    const { logs } = SlideDataId.checkAndRepairDuplicatedSlideIds(presentation, {
      forceRepair: true,
      forRendering: false,
    });
    if (logs.length > 0) this.log(logs.join('\n'));
    return presentation;
  }
}
