import { StepComponentViews } from '@/engine/constants/StepComponentViews';
import { AttributeStepComponentData } from './AttributeStepComponentData';

/** A drop-down list of value names. */
export class SelectorComboboxTextStepComponentData extends AttributeStepComponentData {
  static className = 'SelectorComboboxTextStepComponentData';

  shouldSetSelectedValueFromDefault = true;

  constructor(attributeId = '') {
    super(attributeId);
    this.viewClassName = StepComponentViews.SELECTOR_COMBOBOX_TEXT;
  }
}
