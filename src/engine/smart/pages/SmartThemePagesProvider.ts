/*
 * Turns the slides of a theme into theme pages and serves them by type, slide, id or number of
 * photos while a book is created. The constructor reads the slides in order and then keeps a
 * second list of the pages as they were, so that originals can still be found after the current
 * list has changed. During the creation, pages can be added or derived; updateThemePagesInfo ends
 * it by giving the slides copies of their own. Reading also writes to the slides: they receive the
 * id of their page, and photos on end pages may be cut at the fold.
 */
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { ProjectTypeUtil } from '@/engine/geometry/ProjectTypeUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import { WorkspaceSplitUtil } from '@/engine/lookup/WorkspaceSplitUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ImagesRotationInfo } from '@/engine/smart/records/ContentImagesBoundingRect';
import type { LayoutLabelInfo } from '@/engine/smart/records/LayoutLabelInfo';
import { themePageContentImageRectsNames } from '@/engine/smart/records/ThemePageContentImageRectsNames';
import {
  ThemePageCreationSourceType,
  type ThemePageInfo,
  type ThemePageOrnamentsData,
} from '@/engine/smart/records/ThemePageInfo';
import { ThemePageType } from '@/engine/smart/records/ThemePageType';
import type { ContentImagesBoundingRectCreatorOptions } from './ContentImagesBoundingRectCreatorOptions';
import { createUniversalThemePage } from './createUniversalThemePage';
import { endPhotosAtFold } from './endPhotosAtFold';
import { readLabelsInfo } from './readLabelsInfo';
import { ThemePageDynamicLayoutMarginAndPaddingCalculator } from './ThemePageDynamicLayoutMarginAndPaddingCalculator';
import {
  getSlideContentImagesBoundingRectsStatistics,
  modifyEmptyFixedSlidesToFullPageCollages,
  modifySlideContentImagesBoundingRectsByThemePageType,
} from './themePageRects';
import { ThemePageUtils } from './ThemePageUtils';

/**
 * Adds the slot to the shared type by declaration merging. The constructor does not fill it;
 * whoever starts a creation has to assign the provider.
 */
declare module '@/engine/base/SG' {
  interface EngineSlots {
    /** Of the latest automatic creation; nothing before the first. */
    smartThemePageProvider?: SmartThemePagesProvider;
  }
}

/** The page designs of a theme, read once from its slides, for the time of one automatic creation. */
export class SmartThemePagesProvider {
  /**
   * Replaced through setThemePages and not changed in place, because the lookup by slide id has to
   * be dropped along with it.
   */
  private themePages: ThemePageInfo[] = [];
  /** As the theme had them. */
  private readonly initialThemePagesStorage: readonly ThemePageInfo[];
  /**
   * Keyed by theme page id and not by slide id, then by the part of the slide.
   */
  private readonly varnelLabelData = new Map<string, Map<WorkspacePart, LayoutLabelInfo[]>>();
  private readonly ratioOfComponentsWithRotationToWithout: number;
  /** Made when it is asked for, and dropped with every change of the pages. */
  private themePagesBySlideId: Map<string, ThemePageInfo> | null = null;

  constructor(
    private readonly cibrCreatorOptions: ContentImagesBoundingRectCreatorOptions,
    appModels: EditorSegments,
  ) {
    // The pages come first, since the two steps below depend on them: the ratio is counted after
    // photos on end pages were cut, and the stored copies need the finished list. The ratio also
    // includes slots on slides that were kept out.
    appModels.presentation.slides.forEach((_slide, index) => this.addNewSlideThemePage(index, appModels));
    this.ratioOfComponentsWithRotationToWithout = this.getRatioOfComponentsWithRotationToWithout(
      appModels.presentation.getAllComps(),
    );
    // The copies keep their ids but get a creationSource of their own, so clearing the base here
    // leaves the current pages as they are. Slides and rectangles are shared with them.
    this.initialThemePagesStorage = this.themePages.map((themePage) => ({
      ...themePage,
      creationSource: { ...themePage.creationSource, baseThemePageId: null },
    }));
  }

  /** Nothing for a slide that the theme keeps out of automatic creation, unless it is the only one for its place. */
  addNewSlideThemePage(slideIndex: number, appModels: EditorSegments): ThemePageInfo | undefined {
    const slide = appModels.presentation.getSlideByIdx(slideIndex);
    // The index may also point past the last slide; that gives no page either.
    if (!slide || (slide.smartThemePageConfig.slideExcludedFromSmart && this.hasOthers(slideIndex, appModels))) {
      return undefined;
    }
    const workspaceSplit = WorkspaceSplitUtil.getWorkspaceSplit(slideIndex, appModels);
    const pageType = this.getThemePageType(slideIndex, appModels);
    const isEndPaperFirst = pageType === ThemePageType.FIRST_END_PAGE;
    if (isEndPaperFirst || pageType === ThemePageType.LAST_END_PAGE) {
      // Has to happen before the split is derived from the components: a photo that still reached
      // over the fold could join the two halves, though an end page shows photos on one of them.
      endPhotosAtFold(slide, isEndPaperFirst, workspaceSplit, appModels);
    }
    // The split of the page can differ from that of the project: a photo across the fold makes one
    // joined area. Covers are measured with the project's split.
    const splitByComponents = ThemePageUtils.getWorkspaceSplitBasedByComponentsPosition(slide, workspaceSplit);
    const rects = SlidePositionTypeUtil.isCover(slideIndex, appModels)
      ? ThemePageUtils.getCoverContentImagesBoundingRect(slide, workspaceSplit, appModels)
      : ThemePageUtils.getSlideContentImagesBoundingRects(slide, splitByComponents, this.cibrCreatorOptions, appModels);
    // Both calls change rects in place, so they have to come before the statistics and the page
    // are made from it.
    modifySlideContentImagesBoundingRectsByThemePageType(rects, pageType);
    modifyEmptyFixedSlidesToFullPageCollages(rects, pageType);
    const themePage: ThemePageInfo = {
      id: ObjectUtil.generateId(),
      creationSource: { creationSourceType: ThemePageCreationSourceType.FROM_SLIDE, baseThemePageId: null },
      pageType,
      workspaceSplit: splitByComponents,
      slide,
      ...getSlideContentImagesBoundingRectsStatistics(rects),
      primaryWorkspaceContentImagesRect: rects.primary,
      secondaryWorkspaceContentImagesRect: rects.secondary,
      bothWorkspaceContentImagesRect: rects.both,
      sequenceIdx: slideIndex,
    };
    this.addSlideThemePage(slideIndex, themePage, appModels);
    return themePage;
  }

  /** The page derives from the one that had its place, or stands for itself. */
  addSlideThemePage(index: number, themePage: ThemePageInfo, appModels: EditorSegments): void {
    // The base is always the root of the line: a page put in the place of B, which itself derives
    // from A, gets A as its base and not B. In the constructor the place is still empty, so the
    // page becomes its own base.
    const base = this.themePages[index];
    themePage.creationSource.baseThemePageId = base ? (base.creationSource.baseThemePageId ?? base.id) : themePage.id;
    // An index beyond the end appends. That happens when a slide was kept out: without slide 2,
    // the page of slide 3 lands at position 2. sequenceIdx still holds the slide's index. The new
    // page goes before the old one, so it is also found first if both have the same slide.
    this.setThemePages([...this.themePages.slice(0, index), themePage, ...this.themePages.slice(index)]);
    this.modifySlideThemePageId(index, themePage.id, appModels);
    const slide = appModels.presentation.getSlideByIdx(index);
    // Works just after the page is in the list, because the labels are stored under the page that
    // is found for the slide.
    if (slide) this.getLabelsInfoFromSlide(slide, appModels);
  }

  /**
   * In a standard project the place in the book makes no difference, and a cover is a plain page
   * too.
   */
  getThemePageType(slideIndex: number, appModels: EditorSegments): ThemePageType {
    if (ProjectTypeUtil.isStandard(appModels.project)) return ThemePageType.PAGE;
    if (SlidePositionTypeUtil.isCover(slideIndex, appModels)) return ThemePageType.COVER;
    if (SlidePositionTypeUtil.isFirstEndPage(slideIndex, appModels)) return ThemePageType.FIRST_END_PAGE;
    if (SlidePositionTypeUtil.isLastEndPage(slideIndex, appModels)) return ThemePageType.LAST_END_PAGE;
    return ThemePageType.PAGE;
  }

  /** Remembers the slide's label styles with its theme page. Covers get no captions. */
  getLabelsInfoFromSlide(slide: SlideData, appModels: EditorSegments): void {
    const themePage = this.getThemePageForSlideWithHistoryLookup(slide.id);
    if (!themePage || SlidePositionTypeUtil.isCover(slide.id, appModels)) return;
    this.varnelLabelData.set(themePage.id, readLabelsInfo(slide, appModels));
  }

  /**
   * An empty list can mean no page, no part, a cover or a part without labels; callers cannot tell
   * these apart.
   */
  getLabelsInfoForLayout(slideId: string, workspacePart: WorkspacePart | null): LayoutLabelInfo[] {
    const themePage = this.getThemePageForSlideWithHistoryLookup(slideId);
    if (!themePage || workspacePart === null) return [];
    return this.varnelLabelData.get(themePage.id)?.get(workspacePart) ?? [];
  }

  /** Of the photo slots among the components. A full turn counts as one. */
  getRatioOfComponentsWithRotationToWithout(components: readonly CompData[] | null | undefined): number {
    // Stricter than imagesRotationInfo, which rounds: a slot turned by 0.3 degrees counts as
    // tilted here. Without slots the ratio is 0, which avoids dividing by zero.
    const slots = components?.filter(({ type }) => type === SlideCompType.CONTENT_IMAGE) ?? [];
    return slots.length > 0 ? slots.filter(({ rotation }) => rotation !== 0).length / slots.length : 0;
  }

  /**
   * The ratio is fixed at construction, so pages that are added or replaced later do not change
   * the answer.
   */
  shouldGenerateOnlyCollagesWithRotations(): boolean {
    const { percentageThresholdOfGeneratingOnlyCollagesWithRotations } = this.cibrCreatorOptions;
    return this.ratioOfComponentsWithRotationToWithout >= percentageThresholdOfGeneratingOnlyCollagesWithRotations;
  }

  /**
   * The result has one entry for an area with tilted photos, not one for a page: a page tilted on
   * both halves gives two.
   */
  getContentImagesRotationsInfo(themePages: readonly ThemePageInfo[]): ImagesRotationInfo[] {
    return themePages
      .flatMap((themePage) => [
        themePage.bothWorkspaceContentImagesRect,
        themePage.primaryWorkspaceContentImagesRect,
        themePage.secondaryWorkspaceContentImagesRect,
      ])
      .map((rect) => rect?.imagesRotationInfo)
      .filter((info) => info !== null && info !== undefined && info.maxRotation > 0) as ImagesRotationInfo[];
  }

  /**
   * The current pages, then those that the theme had. Until the book is built, every page of the theme is thus listed
   * twice, and the scoring of page sequences counts on that.
   */
  getAllThemePages(): ThemePageInfo[] {
    return [...this.themePages, ...this.initialThemePagesStorage];
  }

  /**
   * Finds the originals through the base ids of the current pages, so it still works after
   * updateThemePagesInfo has given those pages new ids.
   */
  getBaseThemePagesForCurrentlyUsed(): ThemePageInfo[] {
    const baseIds = new Set(this.themePages.map(({ creationSource }) => creationSource.baseThemePageId));
    return this.initialThemePagesStorage.filter(({ id }) => baseIds.has(id));
  }

  /** Each id once. */
  getCurrentAndTheirBaseThemePages(): ThemePageInfo[] {
    // Before the book is built, the current pages and the stored originals have the same ids, and
    // the originals drop out. Afterwards the ids differ and both are listed.
    const currentIds = new Set(this.themePages.map(({ id }) => id));
    return [...this.themePages, ...this.getBaseThemePagesForCurrentlyUsed().filter(({ id }) => !currentIds.has(id))];
  }

  getThemePageForSlide(slideId: string): ThemePageInfo | undefined {
    if (!this.themePagesBySlideId) {
      this.themePagesBySlideId = new Map();
      for (const themePage of this.themePages) {
        // A universal page has the slide id of its base, which comes first.
        if (!this.themePagesBySlideId.has(themePage.slide.id)) {
          this.themePagesBySlideId.set(themePage.slide.id, themePage);
        }
      }
    }
    return this.themePagesBySlideId.get(slideId);
  }

  /** No history of theme pages is kept, so the current ones are all there is to look through. */
  getThemePageForSlideWithHistoryLookup(slideId: string): ThemePageInfo | undefined {
    return this.getThemePageForSlide(slideId);
  }

  getThemePageByKey(themePageId: string): ThemePageInfo | undefined {
    // Current pages are searched first, so a current page wins over the stored original with the
    // same id. The originals stay reachable even when no slide uses them any more.
    return this.getAllThemePages().find(({ id }) => id === themePageId);
  }

  getByPageType(pageType: ThemePageType): ThemePageInfo[] {
    return this.getAllThemePages().filter((themePage) => themePage.pageType === pageType);
  }

  getByPageTypeWithMinimumImagesCount(pageType: ThemePageType, photosCount: number): ThemePageInfo[] {
    // Checks the lower limit alone: a page that needs two photos is returned for two or for five,
    // but not for one. Nothing is said about whether it has room for that many.
    return this.getByPageType(pageType).filter(({ imageCountFrom }) => imageCountFrom <= photosCount);
  }

  getAllOrnamentsData(): Set<ThemePageOrnamentsData> {
    // The entries are new objects on every call, so the set cannot be asked for one from an
    // earlier call. An area that the page lacks is in the map with undefined.
    return new Set(
      this.getCurrentAndTheirBaseThemePages().map((themePage) => ({
        themePageId: themePage.id,
        workspaceOrnamentsData: new Map(
          themePageContentImageRectsNames.map((name) => [name, themePage[name]?.contentImagesOrnaments]),
        ),
      })),
    );
  }

  /** For a cluster whose number of photos no page of its type shows. */
  createUniversalBasedOnThemePage(
    themePage: ThemePageInfo,
    photosCount: number,
    appModels: EditorSegments,
  ): ThemePageInfo {
    // Calculated without slots and ornament and as if the photos filled the part, since a
    // universal page has no components to measure; the spacing of the base is not used.
    const spacing = ThemePageDynamicLayoutMarginAndPaddingCalculator.calculate(
      [],
      null,
      true,
      this.cibrCreatorOptions.defaultDynamicLayoutMarginMM,
      this.cibrCreatorOptions.defaultDynamicLayoutPhotosGapMM,
      appModels.productFamily.dpi,
    );
    const universal = createUniversalThemePage(themePage, photosCount, spacing);
    // Added at the end, behind its base, which the lookup by slide id relies on. It is not among
    // the stored originals, so getAllThemePages lists it once, and no slide refers to it until
    // modifySlideThemePageId is called.
    this.setThemePages([...this.themePages, universal]);
    return universal;
  }

  modifySlideThemePageId(slideIndex: number, themePageId: string, { presentation }: EditorSegments): void {
    // The slide has to exist; a wrong index throws here.
    presentation.getSlideByIdx(slideIndex)!.smartThemePageConfig.themePageInfoId = themePageId;
  }

  /** Once the book is built: a page a slide, each of its own. Slides that no page is known for get none. */
  updateThemePagesInfo({ presentation }: EditorSegments): void {
    // Collected in a new list while getThemePageByKey still searches the old one. Two slides with
    // the same page thus both find it, and get two copies with different ids. The copies are
    // shallow and keep the slide and the rectangles of their source. Pages that no slide refers to
    // are not carried over.
    const themePages: ThemePageInfo[] = [];
    for (const { smartThemePageConfig } of presentation.slides) {
      const themePage = this.getThemePageByKey(smartThemePageConfig.themePageInfoId);
      if (!themePage) continue;
      const own = { ...themePage, id: ObjectUtil.generateId() };
      smartThemePageConfig.themePageInfoId = own.id;
      themePages.push(own);
    }
    this.setThemePages(themePages);
  }

  /** Whether automatic creation may use other slides for the same place in the book. */
  private hasOthers(slideIndex: number, appModels: EditorSegments): boolean {
    const pageType = this.getThemePageType(slideIndex, appModels);
    // The slide itself needs no exception, because it is excluded and cannot match. If two last
    // end pages were both excluded with no third, neither would find another, and both would be
    // read.
    return appModels.presentation.slides.some(
      ({ smartThemePageConfig }, index) =>
        !smartThemePageConfig.slideExcludedFromSmart && this.getThemePageType(index, appModels) === pageType,
    );
  }

  private setThemePages(themePages: ThemePageInfo[]): void {
    this.themePages = themePages;
    // The cached lookup still points to pages of the old list; the next getThemePageForSlide
    // builds it anew.
    this.themePagesBySlideId = null;
  }
}
