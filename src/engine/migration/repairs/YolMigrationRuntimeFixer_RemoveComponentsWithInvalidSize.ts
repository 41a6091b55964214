import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import { YolMigrationRuntimeFixerBase } from './YolMigrationRuntimeFixerBase';

/** Cliparts and texts without a size can be neither seen nor selected, so nobody could remove them by hand. */
export class YolMigrationRuntimeFixer_RemoveComponentsWithInvalidSize extends YolMigrationRuntimeFixerBase {
  readonly name = 'YolMigrationRuntimeFixer_RemoveComponentsWithInvalidSize';
  private readonly _checkedComponentsTypes: readonly SlideCompType[] = [
    SlideCompType.CLIPART,
    SlideCompType.VARNEL_LABEL,
  ];

  fixPresentation(presentation: PresentationModel): PresentationModel {
    for (const { components } of presentation.slides) {
      components.forEach((component) => {
        if (!this._checkedComponentsTypes.includes(component.type)) return;
        if (isValidSide(component.width) && isValidSide(component.height)) return;
        components.remove(component);
        presentation.allCompData.delete(component.id);
      });
    }
    return presentation;
  }
}

/** Stored documents may lack a side, or hold something else than a number. */
function isValidSide(side: unknown): boolean {
  return typeof side === 'number' && side > 0;
}
