/*
 * Looks up the attribute's value for each selected print and returns its id if they all agree. A
 * failed lookup is logged as a warning and gives undefined, so that a sheet can still render.
 */
import type { Attributes } from '@/editor/controllers/Attributes';
import type { Parameters } from '@/editor/project/Parameters';

/**
 * Just the parts of the editor's store that are read here, so a plain object will do in tests.
 */
interface SelectedPrints {
  readonly slideSelection: { readonly selectedSlides: ReadonlySet<string> };
  readonly presentation: { getSlideById(id: string): { readonly parameters: Parameters } | undefined } | null;
  readonly attributes: Pick<Attributes, 'getSelectedAttributeValueFromParameters'>;
  readonly services: { readonly errorTracking: { logWarning(error: unknown): void } };
}

/** The value that all selected prints have, if there is one. */
export function getSharedValueId(editorStore: SelectedPrints, attributeId: string): string | undefined {
  const { slideSelection, presentation, attributes, services } = editorStore;
  try {
    const valueIds = Array.from(slideSelection.selectedSlides, (slideId) => {
      const slide = presentation?.getSlideById(slideId);
      // Leaves the whole lookup, so the remaining prints aren't taken for the full selection.
      if (!slide) throw new Error(`The selected slide ${slideId} is not in the presentation`);
      return attributes.getSelectedAttributeValueFromParameters(attributeId, slide.parameters).id;
    });
    // An empty selection has no first id and gives undefined without a warning. With retro, retro
    // and border the third differs, which gives undefined too.
    const [first] = valueIds;
    return valueIds.every((id) => id === first) ? first : undefined;
  } catch (error) {
    services.errorTracking.logWarning(error);
    return undefined;
  }
}
