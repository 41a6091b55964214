import { StepComponentViews } from '@/engine/constants/StepComponentViews';
import { AttributeStepComponentData } from './AttributeStepComponentData';

/** A drop-down list of value names with their pictures. */
export class SelectorComboboxImageAndTextStepComponentData extends AttributeStepComponentData {
  static className = 'SelectorComboboxImageAndTextStepComponentData';

  constructor(attributeId = '') {
    super(attributeId);
    this.viewClassName = StepComponentViews.SELECTOR_COMBOBOX_IMAGE_AND_TEXT;
  }
}
