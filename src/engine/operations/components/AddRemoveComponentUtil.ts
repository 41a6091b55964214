/*
 * Decides whether a component or asset may go onto a slide. A permitted change returns quietly and
 * a refused one throws an Error that names the type, so callers have to run the check before they
 * change the slide.
 */
import type { AssetCategory } from '@/engine/constants/AssetCategory';
import type { SlideCompType } from '@/engine/constants/SlideCompType';
import { ComponentPolicyUtil } from '@/engine/lookup/ComponentPolicyUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';

export class AddRemoveComponentUtil {
  /** Throws when the page format refuses it. What comes from an asset needs leave for that asset only. */
  static checkIfComponentCanBeAdded(
    type: SlideCompType,
    origin: AssetCategory | null | undefined,
    slideId: string,
    appModels: EditorSegments,
  ): void {
    const slide = appModels.presentation.getSlide(slideId);
    if (origin) {
      // An asset is judged by its origin alone, and the component type is not asked about. With no
      // slide under that id there is nothing to lock it, so it passes.
      if (!slide || !ComponentPolicyUtil.isComponentLocked(origin, slide, appModels)) return;
      throw new Error(`Asset of type ${origin} can't be applied because of settings configuration`);
    }
    if (ComponentPolicyUtil.canComponentBeAdded(type, slide, appModels)) return;
    throw new Error(`Component of type ${type} can't be added because of settings configuration`);
  }
}
