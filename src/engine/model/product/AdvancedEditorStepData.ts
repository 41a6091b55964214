import { StepViews } from '@/engine/constants/StepViews';
import { EditorStepData } from './EditorStepData';
import type { StepComponentData } from './StepComponentData';

/** The editor step of products with many slides. */
export class AdvancedEditorStepData extends EditorStepData {
  static className = 'AdvancedEditorStepData';

  constructor(displayName = '', components: Iterable<StepComponentData> = []) {
    super(displayName, components);
    this.viewClassName = StepViews.ADVANCED_EDITOR;
  }
}
