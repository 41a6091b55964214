import { StepTypes } from '@/engine/constants/StepTypes';
import type { StepComponentData } from './StepComponentData';
import { StepData } from './StepData';

/** The step in which a project is designed. */
export class EditorStepData extends StepData {
  static className = 'EditorStepData';

  constructor(displayName = '', components: Iterable<StepComponentData> = []) {
    super('editor', displayName, components);
    this.type = StepTypes.EDITOR;
  }
}
