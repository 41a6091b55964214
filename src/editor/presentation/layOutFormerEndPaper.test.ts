/*
 * Checks what happens to a book's first and last spreads, which have content on one page only,
 * when duplicating puts them or their copies in the middle. Such a spread needs both pages, so the
 * missing one is laid out after the existing one, with empty slots and texts. openBook builds the
 * presentation, and show reduces a slide to the extents and contents of its photos and texts.
 */
import { expect, test } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EllipseData } from '@/engine/model/document/EllipseData';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { FileData } from '@/engine/model/project/FileData';
import { Presentation } from './Presentation';
import type { Slide } from './Slide';
import { sampleEditor } from './sampleEditor';

/**
 * A width of 0.53125 is half the spread plus 0.03125 that runs over the outer edge.
 */
const photo = (x: number, width: number) =>
  Object.assign(new ContentImageData(), { x, width, height: 1, fileData: new FileData('a', 'userMedia') });
const text = (x: number) => Object.assign(new VarnelLabelData(), { x, width: 0.25, height: 0.1, text: 'Hello' });

/** A cover and two spreads: on the inner page of each, a photo up to the edges and a text, with an ellipse. */
function openBook(firstInnerPage: CompData[] = [photo(0.5, 0.53125), text(0.625)]) {
  const workspace = sampleWorkspace({ width: 200, height: 100 }, { splitType: WorkspaceSplit.HORIZONTAL });
  const blockWorkspace = sampleWorkspace(
    { width: 200, height: 100 },
    { splitType: WorkspaceSplit.HORIZONTAL, endPaper: true },
  );
  const { host } = sampleEditor(sampleSegments({ coverWorkspace: workspace, blockWorkspace }, { pagesPerSlide: 2 }));
  const document = new PresentationModel();
  // Index 0 is the cover, 1 the first spread with content on the right, 2 the last one with
  // content on the left.
  const spreads: CompData[][] = [[], firstInnerPage, [photo(-0.03125, 0.53125), text(0.125)]];
  spreads.forEach((components, index) => {
    const slide = Object.assign(new SlideData(), { id: `slide${index}` });
    slide.components = new BindArray([...components, new EllipseData()]);
    slide.background.applyPrimaryBackgroundToFullPage = false;
    // The left half has a colour only on the last spread; the right half has one on all three
    // slides.
    Object.assign(slide.background.primary, { x: 0, width: 0.5, height: 1, backgroundColor: index === 2 ? 255 : null });
    Object.assign(slide.background.secondary, { x: 0.5, width: 0.5, height: 1, backgroundColor: 255 });
    document.slides.push(slide);
  });
  return new Presentation(document, host);
}

/** From where to where the photos and texts reach, and what is in them. */
const show = ({ imageSlots, texts }: Slide) => [
  ...imageSlots.map(({ x, width, source }) => [x, x + width, source?.id]),
  ...texts.map(({ x, width, value }) => [x, x + width, value]),
];
const emptyLeft = [-0.03125, 0.5, undefined];
const emptyRight = [0.5, 1.03125, undefined];

test('a spread added after the first one is laid out on both pages', () => {
  const presentation = openBook();
  const [, first] = presentation.slides;
  presentation.duplicateSlideAtIndex(1);
  const copy = presentation.slides[2]!;
  // The left photo is mirrored, not shifted: 0.5 to 1.03125 becomes -0.03125 to 0.5, so it too
  // runs over its outer edge. A shift by half would give 0 to 0.53125.
  expect(show(copy)).toEqual([emptyLeft, emptyRight, [0.125, 0.375, ''], [0.625, 0.875, '']]);
  // The left half had no colour of its own and takes the 255 of the right one.
  expect(copy.background.primary).toMatchObject({ x: 0, width: 0.5, backgroundColor: '#0000FF' });
  // The ellipse is neither a photo nor a text and must not be doubled.
  expect(copy.components.filter(({ type }) => type === 'ellipse')).toHaveLength(1);
  expect(show(first!)).toEqual([
    [0.5, 1.03125, 'a'],
    [0.625, 0.875, 'Hello'],
  ]);
  // Components added for the second page need fresh ids as well, unique across the whole
  // presentation.
  const ids = presentation.slides.flatMap(({ components }) => components.map(({ id }) => id));
  expect(new Set(ids).size).toBe(ids.length);
});

test('a photo that stands at an angle is as far from the outer edge on both pages', () => {
  // Turned to the left of its corner. It is as high as a spread, which is a quarter of its width.
  const tilted = Object.assign(photo(0.875, 0.25), { rotation: 90 });
  const presentation = openBook([tilted]);
  presentation.duplicateSlideAtIndex(1);
  // Turned by 90 degrees, the photo covers 0.625 to 0.875, which leaves 0.125 to the right edge.
  // Its counterpart must cover 0.125 to 0.375, and its corner is at the right end of that.
  // Mirroring the unturned box, 0.875 to 1.125, would give -0.125 instead.
  expect(presentation.slides[2]!.imageSlots.map(({ x }) => x)).toEqual([expect.closeTo(0.375), 0.875]);
});

test('the last spread gets its second page when another one follows, and keeps what it has', () => {
  const presentation = openBook();
  presentation.duplicateSlideAtIndex(2);
  const [, , former, last] = presentation.slides;
  // The former last spread keeps its photo and words on the left and gains empty ones on the
  // right.
  expect(show(former!)).toEqual([[-0.03125, 0.5, 'a'], emptyRight, [0.125, 0.375, 'Hello'], [0.625, 0.875, '']]);
  // The copy is now the last spread, so it has the left page alone, emptied.
  expect(show(last!)).toEqual([emptyLeft, [0.125, 0.375, '']]);

  // This copy lands at index 3, before the last spread, and so has two slots and two texts.
  presentation.duplicateSlideAtIndex(2);
  expect(show(presentation.slides[3]!)).toHaveLength(4);
});
