/*
 * Finds the components that the product family offers in its editor step. The template lookup
 * searches the list that editorStepComponentData derives, so both depend on the host's
 * productFamily and find nothing while it is null.
 */
import { makeAutoObservable } from 'mobx';
import { StepComponentViews } from '@/editor/kinds/StepComponentViews';
import { StepType } from '@/editor/kinds/StepType';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import type { StepComponent } from '@/editor/project/StepConfiguration';
import type { TemplatedStepComponent } from '@/editor/project/TemplatedStepComponent';

export interface StepsHost {
  readonly productFamily: Pick<ProductFamily, 'stepsConfiguration'> | null;
}

/** What the product family lets the customer choose inside the editor. */
export class Steps {
  constructor(private readonly editorStore: StepsHost) {
    makeAutoObservable<this, 'editorStore'>(this, { editorStore: false }, { autoBind: true });
  }

  get editorStepComponentData(): readonly StepComponent[] {
    const steps = this.editorStore.productFamily?.stepsConfiguration ?? [];
    // The first step of type EDITOR counts; a family without one gives an empty list.
    return steps.find(({ stepType }) => stepType === StepType.EDITOR)?.stepComponents ?? [];
  }

  getEditorTemplatedStepComponentByTemplateName(templateName: string): TemplatedStepComponent | undefined {
    // The `in` check comes before the name is read, since other kinds of component may lack
    // templateName.
    return this.editorStepComponentData.find(
      (component): component is TemplatedStepComponent =>
        component.viewClassName === StepComponentViews.TEMPLATED_COMPONENT &&
        'templateName' in component &&
        component.templateName === templateName,
    );
  }
}
