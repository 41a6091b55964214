import { StepComponentViews } from '@/engine/constants/StepComponentViews';
import { StepComponentData } from './StepComponentData';

/** A control drawn by a named template. */
export class TemplatedStepComponentData extends StepComponentData {
  static className = 'TemplatedStepComponentData';

  templateName = '';
  /** Properties handed to the template. */
  props: unknown = null;
  goToNextStepOnChange = false;
  blockNextStep = false;

  constructor(templateName = '', props: unknown = null, attributeId = '') {
    super();
    this.viewClassName = StepComponentViews.TEMPLATED_COMPONENT;
    this.templateName = templateName;
    this.props = props;
    this.attributeId = attributeId;
  }
}
