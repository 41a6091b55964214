import { VarnelLabelUtil } from '@/engine/assets/VarnelLabelUtil';
import { BindUtil } from '@/engine/base/BindUtil';
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { RectLike } from '@/engine/base/geometryTypes';
import { MetricDimensionsActions } from '@/engine/base/MetricDimensionsActions';
import { Rect } from '@/engine/base/Rect';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import { BoxTypes } from '@/engine/constants/BoxTypes';
import { CompCoordinateType } from '@/engine/constants/CompCoordinateType';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import { UnitType } from '@/engine/constants/UnitType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { CompDataPositioningUtil } from '@/engine/geometry/CompDataPositioningUtil';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import { PageDimensionsResolver } from '@/engine/geometry/PageDimensionsResolver';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EdgeMetricDimensions } from '@/engine/model/document/EdgeMetricDimensions';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import { AddRemoveComponentRawAction } from '@/engine/operations/components/AddRemoveComponentRawAction';
import { ContentImageSizeActions } from '@/engine/operations/components/ContentImageSizeActions';
import { SM } from '@/engine/settings/SM';
import { ComponentActions } from './ComponentActions';
import type { LayoutComponent, LayoutTextStyle } from './LayoutComponent';
import { SlideLayoutComponentsMigrationActions } from './SlideLayoutComponentsMigrationActions';

/** In millimetres: less is taken for rounding. */
const TOLERANCE = 0.1;

/** A photo with less of it on one page belongs to the other one. */
const SMALLEST_SHARE = 0.1;

/** The slide, or the page of it, that a layout is for. Locked components are no part of it. */
export class LayoutArea {
  readonly page: WorkspacePageData;
  private readonly pageRect: RectLike;
  /** Until they get their place, these can reach into the other page: photos on the fold, many new slots side by side. */
  private readonly claimed = new Set<CompData>();
  /** The slots that take the place of photos on the fold on the other page, by photo. */
  private readonly slotsLeftBehind = new Map<CompData, CompData>();

  constructor(
    private readonly appModels: EditorSegments,
    private readonly slide: SlideData,
    private readonly workspacePart: WorkspacePart,
    private readonly split: WorkspaceSplit,
  ) {
    const page = WorkspacePageUtil.getWorkspacePage(slide.id, appModels);
    if (!page) throw new Error('WorkspacePageData is undefined');
    this.page = page;
    this.pageRect =
      split === WorkspaceSplit.JOINED
        ? new Rect(0, 0, 1, 1)
        : PageDimensionsResolver.getPageRectOnSlide(
            slide.id,
            UnitType.PERCENTAGE,
            workspacePart,
            BoxTypes.TRIM_BOX,
            appModels,
          )!;
  }

  /** From the lowest to the topmost. */
  getComponents(type?: SlideCompType): CompData[] {
    const { appModels, slide, workspacePart, split } = this;
    const inArea = new Set(SlideUtil.getComponentsOfLayoutArea(appModels, slide, workspacePart, split));
    return slide.components.filter(
      (component) =>
        (inArea.has(component) || this.claimed.has(component)) &&
        isUnlocked(component) &&
        !this.isOnSpine(component) &&
        (!type || component.type === type),
    );
  }

  /**
   * A photo that lies on both pages goes with the one that gets the layout, where that has room for it. The other page
   * keeps an empty slot in its place, so that nobody orders it blank without a warning.
   */
  claimPhotosOnFold(): void {
    const { appModels, slide, page, split, workspacePart } = this;
    const isForSpread = slide.layoutMode === SlideLayoutMode.FULL_SPREAD || workspacePart === WorkspacePart.BOTH;
    if (isForSpread || split === WorkspaceSplit.JOINED) return;
    const otherPart = workspacePart === WorkspacePart.PRIMARY ? WorkspacePart.SECONDARY : WorkspacePart.PRIMARY;
    const pages = [workspacePart, otherPart].map((part) =>
      PageDimensionsResolver.getPageRectOnSlide(slide.id, UnitType.MM, part, BoxTypes.BLEED_BOX, appModels)!,
    );
    // A photo may reach over the fold by the bleed.
    const tolerance = Math.max(page.edgeWidthLeft, page.edgeWidthTop) + TOLERANCE;
    const photos = slide.components.filter(({ type }) => type === SlideCompType.CONTENT_IMAGE).filter(isUnlocked);
    for (const photo of photos) {
      const box = ComponentDataUtil.getBoxOnPageMM(photo, page);
      const parts = pages.map((area) => GeometryUtil.getIntersection(area, box));
      if (parts.some(({ width, height }) => Math.min(width, height) < tolerance)) continue;
      if (pages.some((area) => GeometryUtil.getRectsIntersectionSolution(area, box) < SMALLEST_SHARE)) continue;
      this.claimed.add(photo);
      const slot = AddRemoveComponentAction.addByName(appModels, SlideCompType.CONTENT_IMAGE, slide.id, {
        componentOrigin: AssetCategory.LAYOUT,
        insertAtIdx: slide.components.indexOf(photo) + 1,
      });
      CompGeometryActions.changeRect(slot, RectUtil.normalize(parts[1]!, page.contentRectMM!), appModels.presentation);
      this.slotsLeftBehind.set(photo, slot);
    }
  }

  /**
   * Takes off the empty ones first, then the pictures of the design, then photos that can stay on the other page, then the
   * lowest ones. Answers those that the slide loses, also those that no layout can take off.
   */
  remove(components: CompData[], count: number): CompData[] {
    if (count <= 0) return [];
    const displayed = this.slide.getComponentsOnSlide(this.appModels);
    const depthOf = (component: CompData) => (this.slotsLeftBehind.has(component) ? -1 : displayed.indexOf(component));
    const removed = components
      .map((component) => ({ component, value: getValue(component), depth: depthOf(component) }))
      .sort((a, b) => a.value - b.value || a.depth - b.depth)
      .slice(0, count)
      .map(({ component }) => component);
    const lost = removed.filter((component) => !this.leaveOnOtherPage(component));
    lost.forEach(({ id }) => AddRemoveComponentRawAction.remove(id, false, this.appModels));
    return lost;
  }

  /** They go just above the lowest one of their type, or on top of all. Kinds that can't be built are left out. */
  add(type: SlideCompType, count: number): void {
    if (count <= 0 || !SM.settings.getCompDataTypeClass(type)) return;
    const displayed = this.slide.getComponentsOnSlide(this.appModels);
    // A page's heading stays the first of its texts: in this order they get their places.
    const heading = type === SlideCompType.VARNEL_LABEL ? this.getComponents(type)[0] : undefined;
    const first =
      heading ?? this.slide.components.find((component) => component.type === type && isUnlocked(component));
    const options = {
      workspacePart: this.workspacePart,
      componentOrigin: AssetCategory.LAYOUT,
      insertAtIdx: first ? displayed.indexOf(first) + 1 : 0,
    };
    const textColor = this.findTextColor();
    for (let i = 0; i < count; i += 1) {
      const component = AddRemoveComponentAction.addByName(this.appModels, type, this.slide.id, options);
      if (VarnelLabelUtil.isVarnelLabelComponent(component)) component.color = textColor ?? component.color;
      this.claimed.add(component);
    }
  }

  /** Gives the component its place in the layout, and a text its look. */
  fit(component: CompData, place: LayoutComponent, scale: number): void {
    const { appModels, pageRect } = this;
    if (component.coordinateType === CompCoordinateType.BLEED_BOX) this.measureInTrimBox(component);
    const rect = RectUtil.$scale(place, pageRect);
    // First, since the crop depends on whether the slot reaches over the page's edge.
    CompGeometryActions.changePosition(component, { x: rect.x + pageRect.x, y: rect.y + pageRect.y });
    CompGeometryActions.changeRotation(component, place.rotation);
    ComponentActions.resizeComponent(component.id, RectUtil.size(rect), appModels);

    const edges = BindUtil.initDeserializedObject(place.edgeDimensions);
    MetricDimensionsActions.addEdgeDimensions(component, edges instanceof EdgeMetricDimensions ? edges : null);
    CompDataPositioningUtil.applyMetricEdgesToComponentFromLayout(component, this.workspacePart, appModels);
    MetricDimensionsActions.removeEdgeDimensions(component);

    if (VarnelLabelUtil.isVarnelLabelComponent(component)) {
      SlideLayoutComponentsMigrationActions.migrateVarnelLabel(component, place as LayoutTextStyle, scale, appModels);
    }
  }

  /**
   * Texts that the layout puts on photos go just above them, as the photos would hide them. All texts keep their order: by
   * it the next layout gives them their places.
   */
  liftTextsAbovePhotos(): void {
    const { components } = this.slide;
    let top = -1;
    for (const text of this.getComponents(SlideCompType.VARNEL_LABEL)) {
      const isCovering = (component: CompData) =>
        component instanceof ContentImageData && ComponentDataUtil.areOverlapping(text, component, this.page);
      top = Math.max(top, components.toArray().findLastIndex(isCovering));
      if (components.indexOf(text) < top) components.move(text, top);
    }
  }

  /** Words and pictures that run along the spine of a cover, or fit on it, belong to neither page. */
  private isOnSpine(component: CompData): boolean {
    if (component.type !== SlideCompType.VARNEL_LABEL && component.type !== SlideCompType.CLIPART) return false;
    const slideWidth = this.page.contentRectMM!.width;
    // What the two pages leave free: nothing where there is no spine.
    const spineWidth = slideWidth * (1 - 2 * this.pageRect.width);
    const { x, width, height } = ComponentDataUtil.getBoxOnPageMM(component, this.page);
    return Math.abs(2 * x + width - slideWidth) < spineWidth && (height > width || width < spineWidth + TOLERANCE);
  }

  /** Only photos on the fold can: they take the place of the slot that they would have left there. */
  private leaveOnOtherPage(photo: CompData): boolean {
    const slot = this.slotsLeftBehind.get(photo);
    if (!slot || photo.isEmpty()) return false;
    const { appModels } = this;
    this.claimed.delete(photo);
    photo.coordinateType = slot.coordinateType;
    CompGeometryActions.changeRect(photo, slot, appModels.presentation);
    CompGeometryActions.changeRotation(photo, slot.rotation);
    MetricDimensionsActions.removeEdgeDimensions(photo);
    ContentImageSizeActions.resetImageRectToFill(photo as ContentImageData, null, appModels);
    AddRemoveComponentRawAction.remove(slot.id, false, appModels);
    return true;
  }

  /** That of the slide's other texts, or of the book's: on a dark page nobody could read black. */
  private findTextColor(): number | undefined {
    const { appModels, slide, page } = this;
    // The cover may be dark where the pages are light.
    const isAlike = ({ id }: SlideData) => WorkspacePageUtil.getWorkspacePage(id, appModels) === page;
    const slides = appModels.presentation.slides.toArray();
    const nearestFirst = [slide, ...slides.filter(isAlike), ...slides];
    const texts = nearestFirst.flatMap((other) =>
      other.getAllComponentOfType<VarnelLabelData>(SlideCompType.VARNEL_LABEL),
    );
    return texts[0]?.color;
  }

  /** Layouts are fractions of the trimmed page. The size on paper stays, since a photo's crop has its shape. */
  private measureInTrimBox(component: CompData): void {
    const { page, appModels } = this;
    const size = ComponentDataUtil.getComponentRectMM(component, component.getCoordinatesRectMM(page));
    component.coordinateType = CompCoordinateType.CONTENT_BOX;
    CompGeometryActions.changeSize(component, SizeUtil.normalize(size, page.contentRectMM!), appModels.presentation);
  }
}

/** The highest for what the customer would miss most. */
function getValue(component: CompData): number {
  if (component.isEmpty()) return 0;
  const isPicture =
    component instanceof ContentImageData && component.fileData?.repository === RepositoryName.THEME_PHOTO;
  return isPicture ? 1 : 2;
}

function isUnlocked(component: CompData): boolean {
  return !ComponentDataUtil.isComponentStateLocked(component);
}
