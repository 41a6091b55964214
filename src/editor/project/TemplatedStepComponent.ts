/*
 * Copies the document of a templated component into read-only fields once, when it is constructed;
 * `props` is passed on unchecked, as `unknown`, so its reader has to narrow it.
 */
import { StepPlacementHook } from '@/editor/kinds/StepPlacementHook';
import type { TemplatedStepComponentData } from '@/engine/model/product/TemplatedStepComponentData';

/** A component that one of the app's own templates draws. */
export class TemplatedStepComponent {
  readonly id: string;
  readonly name: string;
  readonly attributeId: string;
  readonly placementHook: string;
  readonly viewClassName: string;
  readonly templateName: string;
  /** What the family tells the template. */
  readonly props: unknown;
  readonly goToNextStepOnChange: boolean;
  readonly blockNextStep: boolean;

  constructor(component: TemplatedStepComponentData) {
    this.id = component.id;
    this.name = component.name || '';
    this.attributeId = component.attributeId || '';
    // `||` rather than `??`, so an empty hook falls back to the default just as a missing one
    // does; a name or attribute id that is missing becomes an empty string.
    this.placementHook = component.placementHook || StepPlacementHook.DEFAULT;
    this.viewClassName = component.viewClassName;
    this.templateName = component.templateName;
    this.props = component.props;
    this.goToNextStepOnChange = component.goToNextStepOnChange;
    this.blockNextStep = component.blockNextStep;
  }
}
