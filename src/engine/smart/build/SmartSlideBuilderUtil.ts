/*
 * Gives a copied theme slide its own ids, clears the photo slots that stay empty, and fills the
 * rest with photos, collages and ornaments. The map from theme ids to new ids, made in the first
 * step, links the later ones, because the build data still speaks of the theme's ids. So ids come
 * first, then the removal of slots, then the content. Ornaments follow the photos of their area,
 * since they are matched to components by position.
 */
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { VarnelComponentGeometryUtil } from '@/engine/geometry/VarnelComponentGeometryUtil';
import { SlideDataId } from '@/engine/lookup/SlideDataId';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { withoutMissingFrame } from '@/engine/smart/ornaments/withoutMissingFrame';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import type { ContentImagesBoundingRect } from '@/engine/smart/records/ContentImagesBoundingRect';
import type { ThemePageBasedSlideBuildData } from '@/engine/smart/records/ThemePageBasedSlideBuildData';
import type { WorkspacePartAssignment } from '@/engine/smart/records/WorkspacePartAssignment';
import type { SmartPageBuildStrategy } from './SmartPageBuildStrategy';

/**
 * A null entry keeps the place of a component that gets no ornament, so the entries after it still
 * match by index.
 */
type Ornaments = readonly (ContentImageOrnament | null)[];

/** The steps in which a copy of a theme's slide becomes a slide of the book. */
export class SmartSlideBuilderUtil {
  /** Answers the old ids with the new ones: of the slide, its backgrounds and its components. */
  static resetSlideIdsAndReturnIdsMap(slide: SlideData): Map<string, string> {
    // The old id is the key, so it has to be recorded before it is overwritten; the same holds for
    // the components below.
    const newIds = new Map([[slide.id, SlideDataId.generateId()]]);
    slide.id = newIds.get(slide.id)!;
    // Background images aren't among the components, so they are listed separately to get new ids,
    // too.
    for (const component of [...slide.background.getAllBackgroundImages(), ...slide.components]) {
      const newId = ObjectUtil.generateId();
      newIds.set(component.id, newId);
      component.id = newId;
    }
    return newIds;
  }

  /** Only the designed slots that get a photo stay. */
  static removeAllPossibleContentImagesFromDynamicLayoutAssignments(
    buildData: ThemePageBasedSlideBuildData,
    slide: SlideData,
    idsReplacementMap: ReadonlyMap<string, string>,
  ): void {
    // The keys are theme ids, but the copy already has new ones, so they are translated first.
    // Areas with a generated collage keep no designed slot, as the collage brings its own. If a
    // theme has slots a, b and c and only a and b are mapped to photos, the copy of c goes.
    const keptIds = new Set(
      getAssignments(buildData)
        .filter(({ layoutJSON }) => !layoutJSON)
        .flatMap(({ componentsMap }) => Array.from(componentsMap.keys(), (id) => idsReplacementMap.get(id))),
    );
    slide.components.forEach((component) => {
      if (component.type === SlideCompType.CONTENT_IMAGE && !keptIds.has(component.id)) {
        slide.components.remove(component);
      }
    });
  }

  static assignContentToSlide(
    buildData: ThemePageBasedSlideBuildData,
    slide: SlideData,
    strategy: SmartPageBuildStrategy,
    idsReplacementMap: ReadonlyMap<string, string>,
    appModels: EditorSegments,
  ): SlideData {
    // The untouched original, still with its old ids; the collage step compares it with the copy
    // by way of the id map.
    const themeSlide = buildData.themePage.slide;
    for (const layoutAssignment of getAssignments(buildData)) {
      const { layoutJSON, componentsMap, contentImagesBoundingRect: boundingRect } = layoutAssignment;
      if (layoutJSON) {
        strategy.buildFromReadyJson({ slide, layoutAssignment, idsReplacementMap, themeSlide }, appModels);
      } else {
        strategy.assignImagesToExistingSlideComponents({ componentsMap, idsReplacementMap, slide }, appModels);
      }
      // An area without a bounding rectangle has nothing to match components against, and a single
      // photo stretched over the whole slide gets no ornaments here.
      if (!boundingRect || layoutAssignment.singlePhotoStretchedToWholeSlide) continue;
      const dataFromLayoutModifiers = buildData.ornamentsFromLayoutModifiers;
      // Only after the photos of this area are in place: the components are picked by where they
      // lie, so an earlier call would miss a collage not yet put in.
      SmartSlideBuilderUtil.assignContentImageOrnaments({ boundingRect, slide, dataFromLayoutModifiers }, appModels);
    }
    return slide;
  }

  /** Gives the photos of an area one ornament each, or one for all. */
  static assignContentImageOrnaments(
    {
      boundingRect,
      slide,
      dataFromLayoutModifiers,
    }: { boundingRect: ContentImagesBoundingRect; slide: SlideData; dataFromLayoutModifiers: boolean },
    appModels: EditorSegments,
  ): void {
    const { rect, contentImagesOrnaments, contentImageOrnamentToUse } = boundingRect;
    // A list of one serves all components, because every index beyond it falls back to entry 0. If
    // that one entry is null, nothing is set.
    const ornaments = dataFromLayoutModifiers ? contentImagesOrnaments : [contentImageOrnamentToUse];
    const page = WorkspacePageUtil.getWorkspacePage(slide.id, appModels)?.contentRectMM;
    if (!ornaments.length || !page) return;
    // By their boxes: a tilted photo lies in the area, but its corner needn't.
    const components = slide.components.filter((component) =>
      VarnelComponentGeometryUtil.isWithinRect(VarnelComponentGeometryUtil.getUprightBox(component, page), rect),
    );
    SmartSlideBuilderUtil.setOrnamentsToContentImages(components, ornaments, appModels);
  }

  /** Each component has the ornament of its own place; texts take up a place, too. The first fills in for missing ones. */
  static setOrnamentsToContentImages(
    components: readonly CompData[],
    ornaments: Ornaments,
    appModels: EditorSegments,
  ): void {
    // The index counts all components of the area. For photo, text, photo and the ornaments A, B,
    // C, the photos get A and C, and B is passed over. With only A and B, the third component
    // falls back to A.
    components.forEach((component, index) => {
      const ornament = ornaments[index < ornaments.length ? index : 0];
      // A null within the list means no ornament; the fallback to the first entry applies only
      // past the end.
      if (component.type !== SlideCompType.CONTENT_IMAGE || !ornament) return;
      const slot = component as ContentImageData;
      // To set a frame image that nobody knows would take the simple frame away.
      const { maskId, simpleFrame, bitmapFrame } = withoutMissingFrame(ornament);
      // Mask, simple frame and frame image are independent. One that the ornament lacks is left as
      // the slot has it, not cleared.
      if (maskId) ContentImageActions.setMaskToCompWithoutSideEffects(slot, maskId, appModels);
      // A simple frame of size 0 is not set at all, so it doesn't remove a frame that the slot
      // already has.
      if (simpleFrame && simpleFrame.sizeInMM > 0) {
        ContentImageActions.setSimpleFrameWithoutSideEffects(slot, simpleFrame, appModels);
      }
      if (bitmapFrame?.bitmapFrameId) {
        ContentImageActions.setBitmapFrameWithoutSideEffects(slot, bitmapFrame.bitmapFrameId, appModels);
      }
    });
  }
}

/**
 * Areas without an assignment are null and drop out. The order stays fixed, both halves first,
 * then primary, then secondary, and the content is put on the slide in that order.
 */
function getAssignments(buildData: ThemePageBasedSlideBuildData): WorkspacePartAssignment[] {
  const { bothLayoutAssigment, primaryLayoutAssigment, secondaryLayoutAssigment } = buildData;
  return [bothLayoutAssigment, primaryLayoutAssigment, secondaryLayoutAssigment].filter(
    (assignment) => assignment !== null,
  );
}
