import { LibraryActions } from '@/engine/assets/LibraryActions';
import { LibraryUtil } from '@/engine/assets/LibraryUtil';
import { BindUtil } from '@/engine/base/BindUtil';
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { MetricDimensionsActions } from '@/engine/base/MetricDimensionsActions';
import { Rect } from '@/engine/base/Rect';
import { RectUtil } from '@/engine/base/RectUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import { VarnelComponentGeometryUtil } from '@/engine/geometry/VarnelComponentGeometryUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { ContentImageSizeActions } from '@/engine/operations/components/ContentImageSizeActions';
import { SM } from '@/engine/settings/SM';
import type { ContentImagesBoundingRect } from '@/engine/smart/records/ContentImagesBoundingRect';
import type { WorkspacePartAssignment } from '@/engine/smart/records/WorkspacePartAssignment';
import { findDecorationsBehindPhotos, isDecoration } from './findDecorationsBehindPhotos';

/** A collage and the slide that it goes to. */
export interface CollageOnSlide {
  slide: SlideData;
  layoutAssignment: WorkspacePartAssignment;
  /** The ids of the theme's slide, each with the id of its copy. */
  idsReplacementMap: ReadonlyMap<string, string>;
  /** What the slide is a copy of. */
  themeSlide: SlideData;
}

interface ApplyLayoutOptions {
  appModels: EditorSegments;
  /** Kinds of components that stay where the collage goes. */
  keepComponentsTypes?: readonly SlideCompType[];
  bringOnTopComponentTypes?: readonly SlideCompType[];
}

type PhotoFiller = (slot: ContentImageData, photoId: string, appModels: EditorSegments) => void;

/** A component as the collage has it written down, in fractions of the collage. */
type StoredComponent = Pick<CompData, 'id' | 'type' | 'x' | 'y' | 'width' | 'height' | 'rotation'>;

/** Puts a generated collage on a slide. */
export class ThemePageLayoutAssignAction {
  static setLayoutForDefaultSmartPageBuildStrategy(collage: CollageOnSlide, appModels: EditorSegments): void {
    const fillPhoto: PhotoFiller = (...args) =>
      ThemePageLayoutAssignAction.setComponentFileDataOnSlideInPresentation(...args);
    ThemePageLayoutAssignAction.applyLayoutToSlide(collage, fillPhoto, { appModels });
  }

  static setComponentFileDataOnSlideInPresentation(
    slot: ContentImageData,
    photoId: string,
    appModels: EditorSegments,
  ): void {
    slot.fileData = LibraryUtil.getFileData(photoId, RepositoryName.USER_MEDIA);
    ContentImageSizeActions.defaultResetRectToFill(slot, null, appModels);
    ContentImageActions.enableSmartCrop(slot);
  }

  static applyLayoutToSlide(
    collage: CollageOnSlide,
    fillPhoto: PhotoFiller,
    {
      appModels,
      keepComponentsTypes = SM.settings.keepComponentsTypesOnLayoutApply,
      bringOnTopComponentTypes = SM.settings.bringOnTopComponentTypesOnLayoutApply,
    }: ApplyLayoutOptions,
  ): void {
    const { slide, layoutAssignment, idsReplacementMap } = collage;
    const { layoutJSON, contentImagesBoundingRect: area, componentsMap } = layoutAssignment;
    if (!layoutJSON || !area) return;
    const { components: stored } = JSON.parse(layoutJSON) as { components: StoredComponent[] };
    const hasLabel = stored.some(({ type }) => type === SlideCompType.VARNEL_LABEL);
    const getEditable = (rect: RectLike) =>
      VarnelComponentGeometryUtil.getComponentsOfSlideBoundingRect(slide, rect).filter(
        ({ type }) => type === SlideCompType.CONTENT_IMAGE || (hasLabel && type === SlideCompType.VARNEL_LABEL),
      );

    for (const component of getEditable(area.wholeRect)) {
      if (!keepComponentsTypes.includes(component.type)) slide.components.remove(component);
    }
    const page = WorkspacePageUtil.getWorkspacePage(slide.id, appModels)?.contentRectMM;
    if (!page) throw new Error('The page of the slide has no size');
    const index = getInsertionIndex(slide, area, idsReplacementMap, appModels);
    insertComponents(slide, stored, area.rect, liftAboveDecorations(index, collage, area, page));

    const placed = getEditable(area.rect);
    for (const type of new Set([...placed, ...stored].map((component) => component.type))) {
      const components = placed.filter((component) => component.type === type);
      // From the lowest component up. The collage was put in upside down, so its first photo isn't in the slot that
      // has its id.
      stored
        .filter((place) => place.type === type)
        .slice(0, components.length)
        .forEach((place, index) => {
          const component = components[index]!;
          placeComponent(component, place, area.rect, page, appModels);
          const photoId = type === SlideCompType.CONTENT_IMAGE ? componentsMap.get(place.id) : undefined;
          if (photoId === undefined || !LibraryActions.isUserPhotoAvailable(photoId)) return;
          fillPhoto(component as ContentImageData, photoId, appModels);
        });
    }
    slide.components.forEach((component) => {
      if (bringOnTopComponentTypes.includes(component.type))
        slide.components.move(component, slide.components.length - 1);
    });
  }
}

/** All at one place of the stack, each below the one before it. Their own places come later. */
function insertComponents(slide: SlideData, stored: readonly StoredComponent[], rect: RectLike, index: number): void {
  for (const component of stored) {
    const inserted = RectUtil.copyFrom(BindUtil.initDeserializedObject<CompData>(component), rect);
    slide.components.splice(index, 0, inserted);
  }
}

/** Where the theme's photos were, and above what the part shares with the other one. */
function getInsertionIndex(
  slide: SlideData,
  { workspacePart, workspaceSplit, firstContentImageIndex, sharedComponents }: ContentImagesBoundingRect,
  idsReplacementMap: ReadonlyMap<string, string>,
  appModels: EditorSegments,
): number {
  let index = 0;
  if (workspacePart && firstContentImageIndex) {
    const options = { appModels, ...(workspaceSplit && { workspaceSplit }) };
    const below = SlideUtil.getComponentsOfWorkspacePart(slide, workspacePart, options)[firstContentImageIndex - 1];
    if (below) index = slide.components.indexOf(below) + 1;
  }
  const lastShared = sharedComponents.at(-1);
  if (!lastShared) return index;
  report('SMART_THEME_PAGE_SHARED_COMPONENT_DETECTED');
  const indexAboveShared = slide.components.findIndex(idsReplacementMap.get(lastShared.id)) + 1;
  if (indexAboveShared <= index) return index;
  report('SMART_THEME_PAGE_BUILD_SHARED_COMPONENT_ZINDEX_ADJUSTED', { oldIndex: index, newIndex: indexAboveShared });
  return indexAboveShared;
}

/**
 * Above the decorations that lay behind the theme's photos, also those that reach over from the other half. Where they
 * lay above what belongs in front, as the card of a second photo above the tape on the first one, they go below that.
 */
function liftAboveDecorations(
  index: number,
  { slide, themeSlide, idsReplacementMap }: CollageOnSlide,
  { wholeRect, contentImages: [firstPhoto], sharedComponents }: ContentImagesBoundingRect,
  page: SizeLike,
): number {
  const behind = findDecorationsBehindPhotos(themeSlide.components.toArray(), page, firstPhoto);
  const idsBehind = new Set([...behind, ...sharedComponents].map(({ id }) => idsReplacementMap.get(id)));
  const isOnPart = (component: CompData) => {
    const box = VarnelComponentGeometryUtil.getUprightBox(component, page);
    return GeometryUtil.getRectsIntersectionSolution(wholeRect, box) > 0;
  };
  const isBehind = (component: CompData) => idsBehind.has(component.id) && isOnPart(component);
  const components = slide.components.toArray();
  const top = Math.max(index, components.findLastIndex(isBehind) + 1);
  const isInFront = (component: CompData, place: number) => {
    if (idsBehind.has(component.id) || !isOnPart(component)) return false;
    // What people read keeps the side of the first photo that it had.
    return isDecoration(component) || (place >= index && component.type !== SlideCompType.CONTENT_IMAGE);
  };
  const lowestInFront = components.slice(0, top).findIndex(isInFront);
  if (lowestInFront < 0) return top;
  const sinking = components.slice(lowestInFront, top).filter(isBehind);
  sinking.forEach((item, offset) => slide.components.move(item, lowestInFront + offset));
  return lowestInFront + sinking.length;
}

/** Photos of a collage are tilted about their middle, components of a slide about their corner. */
function placeComponent(
  component: CompData,
  place: StoredComponent,
  area: RectLike,
  page: SizeLike,
  { presentation }: EditorSegments,
): void {
  const rect = new Rect(
    place.x * area.width + area.x,
    place.y * area.height + area.y,
    place.width * area.width,
    place.height * area.height,
  );
  CompGeometryActions.changeSize(component, rect, presentation);
  if (place.rotation) {
    const rectMM = RectUtil.$scale(rect, page);
    const corner = VarnelComponentGeometryUtil.getPositionFromBoundingBox(rectMM, place.rotation, rectMM);
    CompGeometryActions.changePosition(component, { x: corner.x / page.width, y: corner.y / page.height });
  } else {
    CompGeometryActions.changePosition(component, rect);
  }
  CompGeometryActions.changeRotation(component, place.rotation);
  MetricDimensionsActions.removeEdgeDimensions(component);
}

function report(label: string, extra?: object): void {
  YolEditorEventLogger.handleEvent({
    event: 'AnalyticEvent',
    trackAsAnalytics: true,
    data: {
      category: 'AnalyticEventCategory.AUTO_CREATION',
      message: `AnalyticEventsLabels.${label}`,
      ...(extra && { extra }),
    },
  });
}
