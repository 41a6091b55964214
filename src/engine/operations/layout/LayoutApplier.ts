import { BindUtil } from '@/engine/base/BindUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { SpineUtil } from '@/engine/geometry/SpineUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import { WorkspaceSplitUtil } from '@/engine/lookup/WorkspaceSplitUtil';
import { G } from '@/engine/migration/G';
import type { StoredDocument } from '@/engine/migration/tools/MigrationToolBase';
import type { CompData } from '@/engine/model/document/CompData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { VarnelPresentationUtil } from '@/engine/operations/processes/VarnelPresentationUtil';
import { SlideActions } from '@/engine/operations/slides/SlideActions';
import { SM } from '@/engine/settings/SM';
import { ComponentActions } from './ComponentActions';
import { LayoutArea } from './LayoutArea';
import { typeOf, type LayoutComponent } from './LayoutComponent';
import { LockedCards } from './LockedCards';

/**
 * Applies one layout to a slide, or to one page of it. The slide keeps as many of its photos and texts as the layout has
 * places for. Serves one application: build it, `initialize` it, `apply` it.
 */
export class LayoutApplier {
  readonly slide: SlideData;
  readonly splitType: WorkspaceSplit;
  layoutComponents: LayoutComponent[] = [];
  /** The slide's diagonal against that of the page that the layout was drawn on. */
  scale = 1;

  constructor(
    readonly editorSegments: EditorSegments,
    slideId: string,
    readonly selectedWorkspacePart: WorkspacePart,
    /** Called once the whole layout is applied, also for barcodes and logos, which then stay on the slide. */
    readonly onRemoveComponent: (component: CompData) => void,
  ) {
    this.slide = findSlide(slideId, editorSegments.presentation);
    this.splitType = WorkspaceSplitUtil.getWorkspaceSplit(slideId, editorSegments);
  }

  async initialize(layoutText: string): Promise<void> {
    const { project, productFamily } = this.editorSegments;
    const diagonal = SizeUtil.getDiagonalSize(this.slide.getRenderSize(true, this.editorSegments));
    const stored = JSON.parse(layoutText) as StoredDocument;
    const layout = await G.yolMigrationTool.migrateLayout(stored, { project, productFamily });
    // Taken for an empty list, it would clear the page of all photos.
    if (!Array.isArray(layout.components)) throw new Error('The layout has no list of components');
    this.layoutComponents = layout.components as LayoutComponent[];
    const scale = diagonal / Number(layout.originalDiagonalLength);
    this.scale = Number.isFinite(scale) ? scale : 1;
  }

  /** Yields the documents with a new presentation; the given one stays as it is, whatever happens. */
  apply(): EditorSegments {
    const presentation = BindUtil.cloneAFDataObject(this.editorSegments.presentation);
    VarnelPresentationUtil.regenerateAllComponents(presentation);
    const segments = { ...this.editorSegments, presentation };
    const slide = findSlide(this.slide.id, presentation);
    if (SlidePositionTypeUtil.isCover(slide.id, segments)) {
      // Pages may have come or gone since the spine was measured last.
      SlideActions.recalculateSpineSizeAndAutoScaleCover(
        SpineUtil.getCurrentCoverSpineWidthMM(segments.project),
        segments,
      );
    }
    const area = new LayoutArea(segments, slide, this.selectedWorkspacePart, this.splitType);
    area.claimPhotosOnFold();
    const cards = new LockedCards(slide, area);

    const types = new Set([...area.getComponents().map(({ type }) => type), ...this.layoutComponents.map(typeOf)]);
    const removed = Array.from(types, (type) => this.applyToType(type, area)).flat();
    cards.lower();
    area.liftTextsAbovePhotos();

    const topmost = new Set(SM.settings.bringOnTopComponentTypesOnLayoutApply);
    for (const { id, type } of area.getComponents()) {
      if (topmost.has(type)) ComponentActions.moveComponentToTop(id, segments);
    }
    for (const { id } of area.getComponents(SlideCompType.CONTENT_IMAGE)) {
      ContentImageActions.clearFrameAndMask(id, presentation);
    }
    removed.forEach((component) => this.onRemoveComponent(component));
    return segments;
  }

  /** Pairs the components of a type with their places in the layout, in order. Answers those without a place. */
  private applyToType(type: SlideCompType, area: LayoutArea): CompData[] {
    const places = this.layoutComponents.filter((component) => typeOf(component) === type);
    const existing = area.getComponents(type);
    const keepsSurplus = SM.settings.keepComponentsTypesOnLayoutApply.includes(type);
    const removed = keepsSurplus ? [] : area.remove(existing, existing.length - places.length);
    area.add(type, places.length - existing.length);
    area
      .getComponents(type)
      .slice(0, places.length)
      .forEach((component, i) => area.fit(component, places[i]!, this.scale));
    return removed;
  }
}

function findSlide(slideId: string, { slides }: PresentationModel): SlideData {
  const slide = slides.getByKey(slideId);
  if (!slide) throw new Error('SlideData not found');
  return slide;
}
