import { StepTypes } from '@/engine/constants/StepTypes';
import { StepViews } from '@/engine/constants/StepViews';
import type { StepComponentData } from './StepComponentData';
import { StepDataWithNavAndBreadcrumb } from './StepDataWithNavAndBreadcrumb';

/** A set-up step, in which attribute values are chosen before the design starts. */
export class BlankStepData extends StepDataWithNavAndBreadcrumb {
  static className = 'BlankStepData';

  constructor(id = '', displayName = '', components: Iterable<StepComponentData> = []) {
    super(id, displayName, components);
    this.type = StepTypes.BLANK;
    this.viewClassName = StepViews.BLANK;
  }
}
