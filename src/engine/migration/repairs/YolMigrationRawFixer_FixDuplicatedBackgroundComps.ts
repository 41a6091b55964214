import { SlideUtil } from '@/engine/geometry/SlideUtil';
import { getSlides, YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

export class YolMigrationRawFixer_FixDuplicatedBackgroundComps extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_FixDuplicatedBackgroundComps';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    const logs = getSlides(presentation).flatMap(
      (slide) => SlideUtil.checkAndRepairDuplicatedBackgroundIds(slide).logs,
    );
    if (logs.length > 0) this.log(logs.join('\n'));
    return presentation;
  }
}
