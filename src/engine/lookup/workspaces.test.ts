import { expect, test } from 'vitest';
import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import { BarcodeMode } from '@/engine/constants/BarcodeMode';
import { CompCoordinateType } from '@/engine/constants/CompCoordinateType';
import { ProductType } from '@/engine/constants/ProductType';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { AnimationData } from '@/engine/model/document/AnimationData';
import { BarcodeData } from '@/engine/model/document/BarcodeData';
import { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import { ClipartData } from '@/engine/model/document/ClipartData';
import { CompWithSlide } from '@/engine/model/document/CompWithSlide';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { ThemeData } from '@/engine/model/project/ThemeData';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { SM } from '@/engine/settings/SM';
import { VarnelSettings } from '@/engine/settings/VarnelSettings';
import { ComponentPolicyUtil } from './ComponentPolicyUtil';
import { SlidePositionTypeUtil } from './SlidePositionTypeUtil';
import { ThemeUtil } from './ThemeUtil';
import { WorkspacePageUtil } from './WorkspacePageUtil';
import { WorkspaceSplitUtil } from './WorkspaceSplitUtil';
import { WorkspaceUtil } from './WorkspaceUtil';

ClassRegistry.registerClass(ThemeData);

const workspaceOf = (id: string, fields: Partial<Omit<WorkspaceData, 'pages'>> = {}): WorkspaceData =>
  sampleWorkspace({ width: 210, height: 297, edgeWidthLeft: 3, edgeWidthRight: 3 }, { id, ...fields });

function segmentsOf(productType: ProductType, slideCount: number, params: Partial<ProjectParamsData> = {}) {
  const segments = sampleSegments(params, { productType, slideCount });
  return { ...segments, slides: segments.presentation.slides.toArray() };
}

const cover = workspaceOf('cover');
const block = workspaceOf('block', { splitType: WorkspaceSplit.HORIZONTAL, endPaper: true });

test('a photobook has its cover on the first slide and its block on the others', () => {
  const book = segmentsOf(ProductType.PHOTOBOOK, 10, { coverWorkspace: cover, blockWorkspace: block });
  expect([0, 'slide1', 9, 'unknown'].map((slide) => WorkspaceUtil.getWorkspace(slide, book)?.id)).toEqual([
    'cover',
    'block',
    'block',
    'block',
  ]);
  expect([0, 1, 2].map((slide) => SlidePositionTypeUtil.isCover(slide, book))).toEqual([true, false, false]);
  expect([0, 1, 2].map((slide) => SlidePositionTypeUtil.isFirstNonCoverSlide(slide, book))).toEqual([
    false,
    true,
    false,
  ]);

  expect(SlidePositionTypeUtil.isCalendarLastSlide(9, book.productFamily, book.presentation)).toBe(false);

  const blockOnly = segmentsOf(ProductType.PHOTOBOOK, 3, { blockWorkspace: block });
  expect(WorkspaceUtil.getWorkspace(0, blockOnly)?.id).toBe('block');
  expect(SlidePositionTypeUtil.hasCover(blockOnly)).toBe(false);
  expect(SlidePositionTypeUtil.isFirstNonCoverSlide(1, blockOnly)).toBe(false);
});

test('end papers are the outer pages of a split block', () => {
  const book = segmentsOf(ProductType.PHOTOBOOK, 10, { coverWorkspace: cover, blockWorkspace: block });
  const endPapers = book.slides.flatMap(({ id }) =>
    [WorkspacePart.PRIMARY, WorkspacePart.SECONDARY]
      .filter((part) => WorkspaceUtil.isEndPaper(id, part, book))
      .map((part) => `${id} ${part}`),
  );
  expect(endPapers).toEqual(['slide1 primary', 'slide9 secondary']);

  const joined = workspaceOf('joined', { endPaper: true });
  const joinedBook = segmentsOf(ProductType.PHOTOBOOK, 10, { blockWorkspace: joined });
  expect(joinedBook.slides.some(({ id }) => SlidePositionTypeUtil.isFirstEndPage(id, joinedBook))).toBe(false);
  expect(WorkspaceUtil.getEndPaper(joinedBook.project)).toBe(true);
});

test('a calendar has a cover when its first slide shows no calendar, and a back page when its last shows none', () => {
  const calendar = segmentsOf(ProductType.CALENDAR, 14, { workspace: cover });
  const grid = new CalendarCompData();
  grid.hideOnLastPage = true;
  calendar.presentation.globalComponents.push(grid);
  const describe = () => [
    SlidePositionTypeUtil.isCover(0, calendar),
    SlidePositionTypeUtil.isFirstNonCoverSlide(1, calendar),
    SlidePositionTypeUtil.isCalendarLastSlide(13, calendar.productFamily, calendar.presentation),
  ];
  expect(describe()).toEqual([true, true, true]);
  Object.assign(grid, { hideOnFirstPage: false, hideOnLastPage: false });
  expect(describe()).toEqual([false, false, false]);
});

test('a print takes everything from the combination that orders it, and is one page whatever the workspace says', () => {
  const theme = Object.assign(new ThemeData(), { id: 'sepia' });
  const prints = segmentsOf(ProductType.PRINTS, 3, { workspace: cover });
  const ordered = Object.assign(new ProjectParamsData(), { workspace: block, theme });
  ordered.slideCopiesAF.push(new SlideCopyData('slide1', 2));
  prints.project.params.push(ordered);
  expect(WorkspaceUtil.getWorkspace(1, prints)).toBe(block);
  expect(WorkspacePageUtil.getWorkspacePage('slide1', prints)).toBe(block.pages.get(0));
  expect(ThemeUtil.getThemeBySlideIndex(1, prints)?.id).toBe('sepia');
  expect(WorkspaceSplitUtil.getWorkspaceSplit(1, prints)).toBe('joined');

  expect(WorkspaceUtil.getWorkspace(2, prints)).toBeNull();
  expect(WorkspacePageUtil.getWorkspacePage(2, prints)).toBeUndefined();
  expect(ThemeUtil.getThemeBySlideIndex('unknown', prints)).toBeNull();
});

test('a canvas has a page format for each slide, unless its workspace lets more slides share the first', () => {
  const workspace = workspaceOf('canvas');
  const canvas = segmentsOf(ProductType.CANVAS, 2, { workspace });
  expect(WorkspacePageUtil.getWorkspacePage(1, canvas)).toBeUndefined();
  workspace.allowMoreSlidesThanPages = true;
  expect(WorkspacePageUtil.getWorkspacePage(1, canvas)).toBe(workspace.pages.get(0));
});

test('an unknown product type gets empty answers', () => {
  const other = segmentsOf(ProductType.CUSTOMER_RESOURCE_PRODUCT, 1, { workspace: cover });
  expect(WorkspaceUtil.getWorkspace(0, other)).toBeNull();
  expect(WorkspacePageUtil.getWorkspacePage(0, other)).toBeUndefined();
  expect(ThemeUtil.getThemeBySlideIndex(0, other)).toBeNull();
  expect(() => WorkspaceSplitUtil.getWorkspaceSplit(0, other)).toThrow('WorkspaceData is null');
});

test('a page of a split slide is half of it', () => {
  for (const splitType of [WorkspaceSplit.HORIZONTAL, WorkspaceSplit.VERTICAL]) {
    const book = segmentsOf(ProductType.PHOTOBOOK, 1, { blockWorkspace: workspaceOf('block', { splitType }) });
    const { width, height } = WorkspacePageUtil.getWorkspaceSizePx(0, book);
    expect([width, height]).toEqual([expect.closeTo(2100, 4), expect.closeTo(2970, 4)]);
  }

  const area = (part: WorkspacePart, split: WorkspaceSplit) =>
    Object.values(WorkspaceSplitUtil.getWorkspaceRectArea(part, split));
  expect(area('primary', 'split_v')).toEqual([0, 0, 1, 0.5]);
  expect(area('secondary', 'split_h')).toEqual([0.5, 0, 0.5, 1]);
  expect(area('secondary', 'split_v')).toEqual([0, 0.5, 1, 0.5]);
  expect(area('spine', 'joined')).toEqual([0, 0, 1, 1]);
  expect(() => area('spine', 'split_h')).toThrow('Unsupported workspace part and workspace split combination');
});

test('a tag of two themes is listed once, where it occurs first', () => {
  const theme = (...tags: string[]) =>
    BindUtil.initDeserializedObject<ThemeData>({ __type: 'ThemeData', clipartTags: tags.map((id) => ({ id })) });
  const { project } = segmentsOf(ProductType.PHOTOBOOK, 0, {
    coverTheme: theme('stars', 'hearts'),
    blockTheme: theme('hearts', 'leaves'),
  });
  expect(ThemeUtil.getAllThemeTags(AssetCategory.CLIPART, project).pluck('id')).toEqual(['stars', 'hearts', 'leaves']);
  expect(() => ThemeUtil.getAllThemeTags(AssetCategory.SMART_PAGE_PROPOSITION, project)).toThrow('category');
});

test('a component is drawn in pixels of its own page box, or where its animation says', () => {
  const book = segmentsOf(ProductType.PHOTOBOOK, 1, { blockWorkspace: cover });
  const [slide] = book.slides;
  const comp = Object.assign(new ClipartData(), { x: 0.25, width: 0.5, height: 1 });
  slide!.components.push(comp);
  expect(comp.getRenderRectInPixels(slide, book).x).toBeCloseTo(2100 * 0.25);
  comp.coordinateType = CompCoordinateType.BLEED_BOX;
  expect(comp.getRenderRectInPixels(null, book).width).toBeCloseTo(2160 * 0.5);
  comp.animationData = new AnimationData();
  expect(comp.getRenderRectInPixels(slide, book)).toEqual({ x: 0, y: 0, width: 0, height: 0 });
});

test('a slide shows its own components, then the global ones drawn there', () => {
  const workspace = workspaceOf('block');
  const book = segmentsOf(ProductType.PHOTOBOOK, 2, { blockWorkspace: workspace });
  const [first, last] = book.slides as [SlideData, SlideData];
  const barcode = Object.assign(new BarcodeData(), { mode: BarcodeMode.LAST_PAGE_MODE });
  const slot = new ContentImageData();
  const clipart = new ClipartData();
  book.presentation.globalComponents.push(barcode);
  first.components.push(clipart);
  last.components.push(slot, clipart);
  expect(first.getComponentsOnSlide(book)).toEqual([clipart]);
  expect(last.getComponentsOnSlide(book)).toEqual([slot, clipart, barcode]);

  SM.settings.componentsExcludedFromAddingToSlide = [SlideCompType.BARCODE];
  expect(last.getComponentsOnSlide(book)).toEqual([slot, clipart]);
  SM.settings = new VarnelSettings();

  workspace.pages.get(0)!.componentPolicy!.contentImagesObject!.enabled = false;
  expect(last.getComponentsOnSlide(book)).toEqual([clipart, barcode]);
  expect(ComponentPolicyUtil.canComponentBeAdded('contentImage', last, book)).toBe(false);
  expect(ComponentPolicyUtil.canComponentBeAdded('clipart', last, book)).toBe(true);
  expect(ComponentPolicyUtil.canComponentBeAdded('varnelLabel', [last, new CompWithSlide(slot, first)], book)).toBe(
    true,
  );
});

test('a page format without rules locks nothing', () => {
  const workspace = workspaceOf('block');
  workspace.pages.get(0)!.componentPolicy = null;
  const book = segmentsOf(ProductType.PHOTOBOOK, 1, { blockWorkspace: workspace });
  const [slide] = book.slides as [SlideData];
  slide.components.push(new ContentImageData());
  expect(slide.getComponentsOnSlide(book)).toHaveLength(1);
  expect(ComponentPolicyUtil.canComponentBeAdded('contentImage', slide, book)).toBe(true);
  expect(ComponentPolicyUtil.canComponentBeAdded('varnelLabel', slide, book)).toBe(true);
});

test('a slide without a page format shows nothing and takes neither photos nor texts', () => {
  const book = segmentsOf(ProductType.PHOTOBOOK, 1);
  const [slide] = book.slides as [SlideData];
  slide.components.push(new ClipartData());
  expect(slide.getComponentsOnSlide(book)).toEqual([]);
  expect(ComponentPolicyUtil.canComponentBeAdded('varnelLabel', slide, book)).toBe(false);
  expect(ComponentPolicyUtil.canComponentBeAdded('clipart', slide, book)).toBe(true);
  expect(() => slide.getRenderSize(false, book)).toThrow('WorkspacePageData is not defined correctly.');
});
