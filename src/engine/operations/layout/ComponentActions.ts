/*
 * Changes a component that is given by its id: its size, or its place in the list that holds it.
 * Resizing chooses the action by the component's type and does nothing if the id isn't found.
 */
import type { SizeLike } from '@/engine/base/geometryTypes';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ContentImageSizeActions } from '@/engine/operations/components/ContentImageSizeActions';

export class ComponentActions {
  /** The crop of a photo follows its slot. */
  static resizeComponent(compId: string, size: SizeLike, appModels: EditorSegments): void {
    const { presentation } = appModels;
    const component = presentation.getCompData(compId);
    if (!component) return;
    if (component.type === SlideCompType.CONTENT_IMAGE) {
      // Photos take their own path because a plain change of size would leave the crop behind. The
      // check of the type above is what justifies the cast.
      ContentImageSizeActions.resizeImageComponent(component as ContentImageData, size, appModels);
    } else {
      CompGeometryActions.changeSize(component, size, presentation);
    }
  }

  static moveComponentToTop(compId: string, { presentation }: EditorSegments): void {
    const list = presentation.getCompArrayWithComp(compId);
    const component = list.getByKey(compId);
    // The end of the list is the top: in a list of four the component goes to index 3.
    if (component) list.move(component, list.length - 1);
  }
}
