import { StepViews } from '@/engine/constants/StepViews';
import { EditorStepData } from './EditorStepData';
import type { StepComponentData } from './StepComponentData';

/** The editor step of prints. */
export class PrintsEditorStepData extends EditorStepData {
  static className = 'PrintsEditorStepData';

  constructor(displayName = '', components: Iterable<StepComponentData> = []) {
    super(displayName, components);
    this.viewClassName = StepViews.PRINTS_EDITOR;
  }
}
