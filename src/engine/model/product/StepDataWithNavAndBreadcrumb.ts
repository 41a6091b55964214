import { StepData } from './StepData';

/** Base of the steps before the editor. */
export class StepDataWithNavAndBreadcrumb extends StepData {
  static className = 'StepDataWithNavAndBreadcrumb';
}
