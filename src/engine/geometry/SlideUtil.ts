import { BindUtil } from '@/engine/base/BindUtil';
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { PointLike } from '@/engine/base/geometryTypes';
import { Point } from '@/engine/base/Point';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { ProductType } from '@/engine/constants/ProductType';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import { UnitType } from '@/engine/constants/UnitType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { SlideDataId } from '@/engine/lookup/SlideDataId';
import { WorkspaceSplitUtil } from '@/engine/lookup/WorkspaceSplitUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { PagesSettings } from '@/engine/model/project/PagesSettings';
import type { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { PresentationIdsUtil } from './PresentationIdsUtil';
import { VarnelComponentGeometryUtil } from './VarnelComponentGeometryUtil';

/** A component's centre in fractions of its slide. */
type CentreFunction = (component: CompData) => PointLike;

/** How far a new component is moved off another one, as a share of the slide's diagonal. */
const NEW_COMPONENT_OFFSET = 0.015;

interface Identified {
  id?: string | null;
}

/** A slide of the document, or of its parsed JSON. */
interface SlideWithBackground {
  id?: string;
  background?: { primary?: Identified | null; secondary?: Identified | null } | null;
}

/** Operations on one slide of a document. The `SlideUtil` of the screens only says how slides are drawn. */
export class SlideUtil {
  /** The two halves of a background are told apart by their ids. */
  static checkAndRepairDuplicatedBackgroundIds({ id, background }: SlideWithBackground): {
    logs: string[];
    duplicatedIds: string[];
  } {
    const { primary, secondary } = background ?? {};
    if (!primary || !secondary || primary.id !== secondary.id) return { logs: [], duplicatedIds: [] };
    PresentationIdsUtil.regenerateComponentsIds([secondary]);
    const log =
      `changed id of secondary slide background, slideId: ${id}, id (from -> to): \n` +
      `\t\t\t\t\t\t${primary.id} -> ${secondary.id}`;
    return { logs: [log], duplicatedIds: [primary.id ?? ''] };
  }

  /** A copy under new ids, which the caller puts into the presentation. The selection moves from the slide to its copy. */
  static cloneSlideData(presentation: PresentationModel, slide: SlideData): SlideData {
    const copy = BindUtil.cloneAFDataObject(slide);
    SlideDataId.regenerateIds(presentation, [copy]);
    PresentationIdsUtil.regenerateComponentsIds(copy.components);
    PresentationIdsUtil.regenerateComponentsIds(copy.background.getAllBackgroundImages());
    return copy;
  }

  static isAllowedMoreSlidesThanWorkspacePages(params: Iterable<ProjectParamsData>, productType: string): boolean {
    const [first] = params;
    switch (productType) {
      case ProductType.PHOTOBOOK:
        return first?.blockWorkspace?.allowMoreSlidesThanPages ?? false;
      case ProductType.CALENDAR:
      case ProductType.SIMPLE_PRODUCT:
      case ProductType.CANVAS:
        return first?.workspace?.allowMoreSlidesThanPages ?? false;
      case ProductType.PRINTS:
        return true;
      default:
        YolEditorEventLogger.handleEvent({
          event: 'Product type does not define how allowMoreSlidesThanPages should work',
          level: 'error',
          trackAsError: true,
          showToUser: true,
        });
        return false;
    }
  }

  static getComponentsOfWorkspacePart(
    slide: SlideData,
    workspacePart: WorkspacePart,
    options: { appModels: EditorSegments; workspaceSplit?: WorkspaceSplit; getCenterBoxPoint?: CentreFunction },
  ): CompData[] {
    const { appModels } = options;
    return SlideUtil.selectComponentsOfWorkspacePart(
      slide.components.toArray(),
      workspacePart,
      options.workspaceSplit ?? WorkspaceSplitUtil.getWorkspaceSplit(slide.id, appModels),
      appModels,
      options.getCenterBoxPoint ?? createCentreFunction(appModels, slide),
    );
  }

  /** A component belongs to the half of a split slide that its centre lies in; on the middle line to the primary one. */
  static selectComponentsOfWorkspacePart(
    components: CompData[],
    workspacePart: WorkspacePart,
    split: WorkspaceSplit,
    appModels: EditorSegments,
    getCenterBoxPoint: CentreFunction = createCentreFunction(appModels),
  ): CompData[] {
    if (split === WorkspaceSplit.JOINED || workspacePart === WorkspacePart.BOTH) return components;
    const isInPart = createPartTest(workspacePart, split);
    if (!isInPart) throw new Error(`unsupported workspacePart (${workspacePart})`);
    return components.filter((component) => isInPart(getCenterBoxPoint(component)));
  }

  /** Those with their centre in one half that don't reach into the other. */
  static getComponentsThatAreOnlyWholeInWorkspacePart(
    slide: SlideData,
    workspacePart: WorkspacePart,
    appModels: EditorSegments,
  ): CompData[] {
    const workspaceSplit = WorkspaceSplitUtil.getWorkspaceSplit(slide.id, appModels);
    const oppositePart = workspacePart === WorkspacePart.PRIMARY ? WorkspacePart.SECONDARY : WorkspacePart.PRIMARY;
    const oppositeArea = WorkspaceSplitUtil.getWorkspaceRectArea(oppositePart, workspaceSplit);
    return SlideUtil.getComponentsOfWorkspacePart(slide, workspacePart, {
      appModels,
      workspaceSplit,
      getCenterBoxPoint: (component) => RectUtil.centerPoint(component, UnitsUtil.angle2rad(component.rotation)),
    }).filter((component) => {
      const boundingBox = GeometryUtil.getRectBoundingBox(component, UnitsUtil.angle2rad(component.rotation));
      return !GeometryUtil.getRectsIntersectionSolution(oppositeArea, boundingBox);
    });
  }

  /** What a new layout replaces: all of a slide with one layout, or the half that the layout is for. */
  static getComponentsOfLayoutArea(
    appModels: EditorSegments,
    slide: SlideData,
    workspacePart: WorkspacePart,
    split: WorkspaceSplit = WorkspaceSplitUtil.getWorkspaceSplit(slide.id, appModels),
  ): CompData[] {
    if (split === WorkspaceSplit.JOINED || slide.layoutMode === SlideLayoutMode.FULL_SPREAD) {
      return slide.components.toArray();
    }
    const isInPart = createPartTest(workspacePart, split);
    if (!isInPart) return [];
    const getCentre = createCentreFunction(appModels, slide);
    return slide.components.filter((component) => isInPart(getCentre(component)));
  }

  /** The project's page range, narrowed to whole slides. Null for a project without one. */
  static getFixedPagesSettings({ project, productFamily }: EditorSegments): PagesSettings | null {
    if (!project.pagesSettings) return project.pagesSettings;
    const { pagesFrom, pagesTo, pagesInitial } = project.pagesSettings;
    // A family without pages per slide has no remainder (NaN), so its range stays.
    const { pagesPerSlide } = productFamily;
    const settings = new PagesSettings();
    settings.pagesFrom = pagesFrom + (pagesFrom % pagesPerSlide || 0);
    settings.pagesTo = pagesTo - (pagesTo % pagesPerSlide || 0);
    settings.pagesInitial = pagesInitial;
    return settings;
  }

  static getInitialSlideLayoutMode({ productType }: ProductFamily): SlideLayoutMode {
    return productType === ProductType.PHOTOBOOK ? SlideLayoutMode.SINGLE_PAGE : SlideLayoutMode.FULL_SPREAD;
  }

  /** In fractions of the slide, and as far across as down on the paper. */
  static getNewComponentOffsetForSlide(slideId: string, appModels: EditorSegments): Point {
    const slide = appModels.presentation.getSlide(slideId);
    if (!slide) throw new Error('SlideData not found');
    const size = slide.getRenderSize(false, appModels);
    const offset = NEW_COMPONENT_OFFSET * SizeUtil.getDiagonalSize(size);
    return new Point(offset / size.width, offset / size.height);
  }
}

/** The middle of the upright box round a component. Pass the slide whose list holds the components where it is known. */
function createCentreFunction(appModels: EditorSegments, holder?: SlideData): CentreFunction {
  return (component) =>
    RectUtil.centerPoint(
      VarnelComponentGeometryUtil.getCompBoundingBox(component, UnitType.PERCENTAGE, appModels, holder),
    );
}

/** Tells whether a centre lies in that half of a split slide. Nothing for a part that is no half. */
function createPartTest(workspacePart: WorkspacePart, split: WorkspaceSplit): ((centre: PointLike) => boolean) | null {
  const isPrimary = workspacePart === WorkspacePart.PRIMARY;
  if (!isPrimary && workspacePart !== WorkspacePart.SECONDARY) return null;
  if (split === WorkspaceSplit.HORIZONTAL) return ({ x }) => x <= 0.5 === isPrimary;
  if (split === WorkspaceSplit.VERTICAL) return ({ y }) => y <= 0.5 === isPrimary;
  return null;
}
