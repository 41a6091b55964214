import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { BindUtil } from '@/engine/base/BindUtil';
import { VarnelPresentationUtil } from '@/engine/operations/processes/VarnelPresentationUtil';

/** Documents that the engine may change. The catalogue of assets stays the one that all of it shares. */
export function copySegments(segments: EditorSegments): EditorSegments {
  const { product, productFamily, project, presentation } = segments;
  const copies = {
    ...segments,
    product: product && BindUtil.cloneAFDataObject(product),
    productFamily: BindUtil.cloneAFDataObject(productFamily),
    project: BindUtil.cloneAFDataObject(project),
    presentation: BindUtil.cloneAFDataObject(presentation),
  };
  // The view models know nothing of the index of components.
  VarnelPresentationUtil.regenerateAllComponents(copies.presentation);
  return copies;
}
