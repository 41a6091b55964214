import { StepComponentData } from './StepComponentData';

/** A control that chooses the value of one attribute. */
export class AttributeStepComponentData extends StepComponentData {
  static className = 'AttributeStepComponentData';

  goToNextStepOnChange = true;
  /** The next step stays closed until a value is chosen. */
  blockNextStep = true;

  constructor(attributeId = '') {
    super();
    this.attributeId = attributeId;
  }
}
