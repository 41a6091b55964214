import { StepPlacementHook } from '@/editor/kinds/StepPlacementHook';

type Identified = { readonly id: string };

interface RestrictableValue {
  getAdditionalFieldById(id: string): { readonly value: string } | undefined;
}

/** What the screens of a product's set-up make of its steps. */
export const StepComponentUtil = {
  /** Whatever belongs nowhere else on a step is left out. */
  getStepsComponentsGroupedByPlacement<Component extends { readonly placementHook: string }>(
    components: readonly Component[],
  ) {
    const at = (hook: string) => components.filter(({ placementHook }) => placementHook === hook);
    return {
      aboveStepComponents: at(StepPlacementHook.ABOVE_STEP),
      defaultStepComponents: at(StepPlacementHook.DEFAULT),
      belowStepComponents: at(StepPlacementHook.BELOW_STEP),
    };
  },

  /** A value may name the products that it is made for, with commas between. */
  filterAvailableProductId(attributeValue: RestrictableValue, productId: string): boolean {
    const productIds = attributeValue.getAdditionalFieldById('availableProductID')?.value;
    return !productIds || productIds.replaceAll(' ', '').split(',').includes(productId);
  },

  /** Up to `range` values on either side of the centre; without a range the centre alone. */
  getAttributeValuesWithinRange<Value extends Identified>(
    values: readonly Value[],
    centre: Value,
    range: number,
  ): readonly Value[] {
    const position = values.findIndex(({ id }) => id === centre.id);
    if (range < 1 || position < 0) return [centre];
    return values.slice(Math.max(0, position - range), position + range + 1);
  },
};
