import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import type { LayoutPartData, SlideLayoutData } from '@/engine/smart/records/SlideLayoutData';
import { SmartOrnamentDataType } from '@/engine/smart/records/SmartOrnamentDataType';
import { SmartWorkspaceDataType } from '@/engine/smart/records/SmartWorkspaceDataType';
import type { ThemePageContentImageRectsName } from '@/engine/smart/records/ThemePageContentImageRectsNames';
import type { ThemePageInfo, ThemePageOrnamentsData } from '@/engine/smart/records/ThemePageInfo';
import { calculateGaps } from './calculateGaps';
import { type ComplexFrameData, resizeSlotsForFrames } from './resizeSlotsForFrames';
import { getLayoutParts, getPhotoSlots } from './SlideLayoutModification';
import { DEFAULT_DPI, SmartOrnamentData } from './SmartOrnamentData';
import { pickHighest, SmartWorkspaceData } from './SmartWorkspaceData';
import { withoutMissingFrame } from './withoutMissingFrame';

type Ornaments = (ContentImageOrnament | null)[];
type WorkspacesData = Map<ThemePageContentImageRectsName, SmartWorkspaceData>;

/** Knows the ornaments of all theme pages, and finds those that suit the photos of a collage. */
export class LayoutOrnamentsFitCalculator {
  readonly complexFrameSizeThresholdMM = 4;
  private readonly complexFramesIdToData = new Map<string, ComplexFrameData>();
  /** By the ids of the theme pages. */
  private readonly workspacesData = new Map<string, WorkspacesData>();
  // Of the page being edited; until there is one, of a large page.
  private workspaceSizePx: SizeLike = { width: 7016, height: 7016 };
  private workspaceSizeMM: SizeLike = toMillimetres(this.workspaceSizePx);

  constructor(ornamentsData: Iterable<ThemePageOrnamentsData>) {
    this.setup(ornamentsData);
  }

  /** Theme pages that are known already keep what is known of them. */
  setup(ornamentsData: Iterable<ThemePageOrnamentsData>): void {
    for (const { themePageId, workspaceOrnamentsData } of ornamentsData) {
      if (this.workspacesData.has(themePageId)) continue;
      const workspaces: WorkspacesData = new Map();
      for (const [name, ornaments] of workspaceOrnamentsData) {
        if (ornaments) workspaces.set(name, this.createWorkspaceData(name, ornaments.filter(Boolean)));
      }
      this.workspacesData.set(themePageId, workspaces);
    }
  }

  getOrnamentData(ornament: ContentImageOrnament | null): SmartOrnamentData {
    const data = new SmartOrnamentData(ornament && withoutMissingFrame(ornament));
    const { framePhotoGapMM, frameToSlideDiagonalRatio } = data;
    const isComplex = (framePhotoGapMM ?? 0) > this.complexFrameSizeThresholdMM;
    data.type = isComplex ? SmartOrnamentDataType.COMPLEX : SmartOrnamentDataType.SIMPLE;
    const frameId = data.ornament?.bitmapFrame?.bitmapFrameId;
    if (frameId && framePhotoGapMM !== null) {
      this.complexFramesIdToData.set(frameId, { framePhotoGapMM, frameToSlideDiagonalRatio });
    }
    return data;
  }

  /** Goes before all other steps of a slide. */
  setupDataForSlide(slideLayoutData: SlideLayoutData, appModels: EditorSegments): void {
    this.setupCurrentWorkspaceSize(slideLayoutData.themePage.slide.id, appModels);
    for (const part of getLayoutParts(slideLayoutData)) {
      if (part.layoutAssigment?.contentImagesBoundingRect && part.layoutComponents?.length) {
        this.calculateSmallestGapBetweenCIs(part);
      }
    }
  }

  /** A slide of the theme that is no longer in the book counts as one of its inner slides. */
  setupCurrentWorkspaceSize(slideId: string, appModels: EditorSegments): void {
    this.workspaceSizePx = WorkspacePageUtil.getWorkspaceSizePx(slideId, appModels);
    this.workspaceSizeMM = toMillimetres(this.workspaceSizePx);
  }

  calculateSmallestGapBetweenCIs(part: LayoutPartData): void {
    calculateGaps(part, this.workspaceSizeMM);
  }

  /** One ornament a photo slot where the theme has enough of them. */
  getOrnamentsBestRecommendation(
    part: LayoutPartData,
    themePage: ThemePageInfo,
    isFullPhotoSlide: boolean,
    appModels: EditorSegments,
  ): Ornaments {
    const data = this.getWorkspaceData(part, themePage);
    if (!data) return [];
    const slots = getPhotoSlots(part);
    const choose = (from = 0) => data.getBestOrnamentsForCids(slots.slice(from), themePage.sequenceIdx, appModels);
    const ornaments = choose();
    if (isFullPhotoSlide) return ornaments.map(() => ornaments[0]!);
    while (ornaments.length < slots.length) {
      if (data.type === SmartWorkspaceDataType.SIMPLE) {
        const more = choose(ornaments.length);
        if (!more.length) return [];
        ornaments.push(...more);
      } else {
        ornaments.push(this.findSimpleOrnament(slots[ornaments.length]!, themePage.sequenceIdx, appModels));
      }
    }
    return ornaments;
  }

  getMapKeyForThemePage({ id, creationSource: { baseThemePageId } }: ThemePageInfo): string | null {
    if (this.workspacesData.has(id)) return id;
    return baseThemePageId && this.workspacesData.has(baseThemePageId) ? baseThemePageId : null;
  }

  /** Those whose frames are wider than the minimum and narrower than the maximum, in millimetres. */
  getAllUsedFramesWithinSizeThreshold({ min, max }: { min: number; max: number }): ContentImageOrnament[] {
    return this.getAllOrnaments()
      .filter(({ framePhotoGapMM }) => framePhotoGapMM !== null && framePhotoGapMM > min && framePhotoGapMM < max)
      .map(({ ornament }) => ornament!);
  }

  resizeCIsForComplexOrnaments(part: LayoutPartData): void {
    resizeSlotsForFrames(part, this.workspaceSizePx, (ornament) =>
      this.complexFramesIdToData.get(ornament?.bitmapFrame?.bitmapFrameId ?? ''),
    );
  }

  private getWorkspaceData(part: LayoutPartData, themePage: ThemePageInfo): SmartWorkspaceData | undefined {
    const { workspaceName, layoutAssigment } = part;
    if (!workspaceName) return undefined;
    const key = this.getMapKeyForThemePage(themePage);
    const known = key === null ? undefined : this.workspacesData.get(key)?.get(workspaceName);
    const ornaments = layoutAssigment?.contentImagesBoundingRect?.contentImagesOrnaments;
    if (known || !ornaments?.length) return known;
    this.setup([{ themePageId: themePage.id, workspaceOrnamentsData: new Map([[workspaceName, ornaments]]) }]);
    return this.createWorkspaceData(workspaceName, ornaments);
  }

  private createWorkspaceData(workspaceName: ThemePageContentImageRectsName, ornaments: Ornaments): SmartWorkspaceData {
    return new SmartWorkspaceData({
      ornaments: ornaments.map((ornament) => this.getOrnamentData(ornament)),
      workspaceName,
      workspaceSizePx: this.workspaceSizePx,
    });
  }

  private findSimpleOrnament(slot: RectLike, slide: number, appModels: EditorSegments): ContentImageOrnament | null {
    const pageSize = WorkspacePageUtil.getWorkspaceSizePx(slide, appModels);
    const simple = this.getAllOrnaments().filter(({ type }) => type === SmartOrnamentDataType.SIMPLE);
    return pickHighest(simple, (data) => data.getScore(slot, pageSize))?.item.ornament ?? null;
  }

  private getAllOrnaments(): SmartOrnamentData[] {
    return Array.from(this.workspacesData.values(), (workspaces) => [...workspaces.values()])
      .flat()
      .flatMap(({ ornaments }) => ornaments);
  }
}

function toMillimetres({ width, height }: SizeLike): SizeLike {
  return { width: UnitsUtil.px2mm(width, DEFAULT_DPI), height: UnitsUtil.px2mm(height, DEFAULT_DPI) };
}
