import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { StepData } from './StepData';

/** A family's editor module: its steps and its overrides of editor settings. */
export class ModuleData extends AFDataObject {
  static className = 'ModuleData';
  static recordClasses = { steps: StepData };

  id = '';
  name = '';
  /** Setting name to value; "storeOverrides" holds one such map for each store name. */
  extraParams: Record<string, unknown> = {};
  steps = new BindArray<StepData>();
}
