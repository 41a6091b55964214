import { StepViews } from '@/engine/constants/StepViews';
import { EditorStepData } from './EditorStepData';
import type { StepComponentData } from './StepComponentData';

/** The editor step of products with few slides. */
export class SimpleEditorStepData extends EditorStepData {
  static className = 'SimpleEditorStepData';

  constructor(displayName = '', components: Iterable<StepComponentData> = []) {
    super(displayName, components);
    this.viewClassName = StepViews.SIMPLE_EDITOR;
  }
}
