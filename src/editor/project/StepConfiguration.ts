import { StepComponentViews } from '@/editor/kinds/StepComponentViews';
import type { StepType } from '@/editor/kinds/StepType';
import type { StepComponentData } from '@/engine/model/product/StepComponentData';
import type { StepData } from '@/engine/model/product/StepData';
import type { TemplatedStepComponentData } from '@/engine/model/product/TemplatedStepComponentData';
import type { TiledAttributeStepComponentData } from '@/engine/model/product/TiledAttributeStepComponentData';
import { SelectorStepComponent } from './SelectorStepComponent';
import { TemplatedStepComponent } from './TemplatedStepComponent';

export type StepComponent = SelectorStepComponent | TemplatedStepComponent;

/** A step in which attributes of a project are chosen. Components that the app can't show are left out. */
export class StepConfiguration {
  readonly displayName: string;
  readonly stepComponents: readonly StepComponent[];

  constructor(
    readonly stepType: StepType,
    readonly originalJson: StepData,
  ) {
    this.displayName = originalJson.displayName;
    this.stepComponents = originalJson.components.toArray().flatMap(readComponent);
  }
}

/** A document's class decides its view class, so the view class tells the fields. */
function readComponent(component: StepComponentData): StepComponent[] {
  switch (component.viewClassName) {
    case StepComponentViews.SELECTOR_TILED_LIST_MEDIUM:
      return [new SelectorStepComponent(component as TiledAttributeStepComponentData)];
    case StepComponentViews.TEMPLATED_COMPONENT:
      return [new TemplatedStepComponent(component as TemplatedStepComponentData)];
    default:
      return [];
  }
}
