import { beforeAll, describe, expect, test, vi } from 'vitest';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { PagesSlideCorrelationsResolver } from '@/engine/geometry/PagesSlideCorrelationsResolver';
import { SpineUtil } from '@/engine/geometry/SpineUtil';
import { SlideData } from '@/engine/model/document/SlideData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { installHost } from '@/engine/ports/host';
import { SlideActions } from './SlideActions';

beforeAll(setUpSampleEngine);

describe('a photobook', () => {
  test('grows and shrinks within its range of pages, and its spine with it', async () => {
    installHost({ now: () => 1_700_000_000_000 });
    const book = await createSampleProject('photobook');
    const { presentation, project } = book;
    Object.assign(project.coverWorkspace!.pages.get(0)!, { spineType: 'dynamic', thickness: 0.5 });
    const pages = PagesSlideCorrelationsResolver.getCurrentPageCount(book)!;
    Object.assign(project.pagesSettings!, { pagesFrom: pages, pagesTo: pages + 2 });
    const slideCount = presentation.slides.length;
    const spineWidth = () => SpineUtil.getCurrentCoverSpineWidthMM(project);
    SlideActions.recalculateSpineSizeAndAutoScaleCover(spineWidth(), book);
    const initialWidth = spineWidth();

    const slide = SlideActions.addSlide(book)!;
    expect(presentation.slides.last()).toBe(slide);
    expect(slide).toMatchObject({ creationTime: 1_700_000_000_000, layoutMode: 'singlePage' });
    expect(slide.background.primary).toMatchObject({ x: 0, y: 0, width: 1, height: 1 });
    expect(spineWidth()).toBe(initialWidth + 0.5);

    expect(() => SlideActions.addSlide(book)).toThrow(
      'Maximum number of pages has been reached for this project and the new page could not be created.',
    );
    SlideActions.addSlideToPresentation(new SlideData(), 1, book);
    expect(presentation.slides).toHaveLength(slideCount + 1);

    const { id } = presentation.slides.get(3)!;
    SlideActions.removeSlide(id, book);
    expect([presentation.slides.length, spineWidth()]).toEqual([slideCount, initialWidth]);
    expect(() => SlideActions.removeSlide(presentation.slides.get(3)!.id, book)).toThrow(
      'Minimum number of pages has been reached for this project and  more pages could not be removed.',
    );
  });

  test('never loses its cover', async () => {
    const book = await createSampleProject('photobook');
    SlideActions.addSlide(book);
    expect(() => SlideActions.removeSlide(book.presentation.slides.get(0)!.id, book)).toThrow(/ {2}more pages/);
  });
});

test('prints come and go with their orders, whatever the number of pages', async () => {
  const prints = await createSampleProject('prints');
  const ordered = () => prints.project.params.map((params) => Object.values(params.getSlideCopiesForServer()));
  const slides = [SlideActions.addSlide(prints)!, SlideActions.addSlide(prints)!];
  expect(ordered()).toEqual([[1, 1]]);
  SlideActions.removeSlide(slides[0]!.id, prints);
  expect([ordered(), prints.presentation.slides.toArray()]).toEqual([[[1]], [slides[1]]]);
});

test('a canvas shows the pages of its workspace, no more and no fewer', async () => {
  const canvas = await createSampleProject('canvas');
  expect(SlideActions.addSlide(canvas)).toBeNull();
  SlideActions.removeSlide(canvas.presentation.slides.get(0)!.id, canvas);
  expect(canvas.presentation.slides).toHaveLength(1);
});

test.each([
  [99, 13],
  [-4, 0],
  [2, 2],
  [Number.NaN, 1],
])('a finished slide put in at %d stands at %d, and its components can be found', async (index, place) => {
  const calendar = await createSampleProject('calendar');
  const slide = new SlideData();
  const label = new VarnelLabelData();
  slide.components.push(label);
  SlideActions.addSlideToPresentation(slide, index, calendar);
  expect(calendar.presentation.getSlideIdx(slide.id)).toBe(place);
  expect(calendar.presentation.getCompData(label.id)).toBe(label);
});

test.each([
  ['singlePage', 'primary', ['layout', 'tag', '', '']],
  ['singlePage', 'secondary', ['', '', 'layout', 'tag']],
  ['singlePage', 'both', ['', '', 'layout', 'tag']],
  ['fullSpread', 'secondary', ['layout', 'tag', '', '']],
] as const)('on a %s slide, a layout for the part "%s" is remembered in its place', (layoutMode, part, expected) => {
  const slide = Object.assign(new SlideData(), { layoutMode });
  SlideActions.setAppliedLayoutIds(slide, part, 'layout', 'tag');
  const layouts = slide.slideLayoutExtraData;
  expect([
    layouts.primaryLayoutAssetId,
    layouts.primaryLayoutTagId,
    layouts.secondaryLayoutAssetId,
    layouts.secondaryLayoutTagId,
  ]).toEqual(expected);
});

test('the engine selects no slide, and reports who asks for it', async () => {
  const handleEvent = vi.spyOn(YolEditorEventLogger, 'handleEvent');
  const calendar = await createSampleProject('calendar');
  const { slides, selectedSlideId } = calendar.presentation;
  handleEvent.mockClear();
  SlideActions.switchSlide(selectedSlideId, calendar);
  SlideActions.switchSlide('unknown', calendar);
  expect(handleEvent).not.toHaveBeenCalled();
  SlideActions.switchSlide(slides.get(2)!.id, calendar);
  expect(handleEvent).toHaveBeenCalledOnce();
  expect(calendar.presentation.selectedSlideId).toBe(selectedSlideId);
});
