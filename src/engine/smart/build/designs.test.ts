/*
 * Fills books made from small hand-written designs and checks that every photo finds a slot and
 * that the title and ending keep their words. The words on a slide show which design it came from.
 * A design is a function that makes its components anew, because a creation changes the documents
 * in place and each run needs an unused set.
 */
import { expect, test, vi } from 'vitest';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import { SimpleFrameData } from '@/engine/model/document/SimpleFrameData';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { PagesSettings } from '@/engine/model/project/PagesSettings';
import { photoSlot, sampleTheme, textLabel } from '@/engine/smart/pages/sampleTheme';
import { createSmartBook, sampleSelection, setUpSmartEngine } from '../../../../tests/smartBook';
import { YolCreateSmartPresentation } from './YolCreateSmartPresentation';

// Every creation reports its clusters.
vi.spyOn(console, 'log').mockImplementation(() => {});

type Spread = () => CompData[];

const words = (text: string, x: number) => textLabel(x, 0.9, { text, width: 0.3 });
/**
 * Slots are 0.08 wide and start 0.1 apart, so they don't touch. Four of them from 0.6 end at 0.98,
 * still on the page.
 */
const withPhotos =
  (text: string, x: number, count: number): Spread =>
  () => [words(text, x), ...Array.from({ length: count }, (_, index) => photoSlot(x + index * 0.1, 0.2, 0.08, 0.2))];
/**
 * The title sits wholly on the right half and the ending on the left, which leaves free the halves
 * that face the end papers.
 */
const title = (count: number) => withPhotos('Our year', 0.6, count);
const ending = (count: number) => withPhotos('The end', 0.1, count);
const inner = (count: number) => withPhotos('Summer', 0.1, count);

/** Of 20 to 40 pages, with end papers. */
function createBook(spreads: readonly Spread[], keptOut: readonly number[] = []): Promise<EditorSegments> {
  const theme = sampleTheme([], ...spreads.map((spread) => spread()));
  // The indexes count the cover as 0, so 1 and 4 are the first and the last of four spreads.
  for (const index of keptOut) {
    theme.presentation.slides.get(index)!.smartThemePageConfig.slideExcludedFromSmart = true;
  }
  theme.project.params.get(0)!.pagesSettings = Object.assign(new PagesSettings(), { pagesFrom: 20, pagesTo: 40 });
  return Promise.resolve(theme);
}

/**
 * Leaves out the cover. A slide without a label gives undefined and keeps its place, so the
 * positions in the list still match the slides.
 */
const textsOf = ({ presentation }: EditorSegments) =>
  presentation.slides
    .map((slide) => slide.getAllComponentOfType<VarnelLabelData>(SlideCompType.VARNEL_LABEL)[0]?.text)
    .slice(1);

test.each([
  ['titles without photos', [title(0), inner(3), inner(4), ending(0)], []],
  ['titles with a photo', [title(1), inner(3), inner(4), ending(1)], []],
  ['titles with more photos than other spreads', [title(4), inner(2), ending(4)], []],
  ['one photo a spread', [title(1), inner(1), inner(1), ending(1)], []],
  ['titles that it keeps out of smart books', [title(0), inner(3), inner(4), ending(0)], [1, 4]],
])('a book whose design has %s shows every photo, and the words of the titles', async (_case, spreads, keptOut) => {
  const createProject = () => createBook(spreads, keptOut);
  setUpSmartEngine([]);
  const { min, max } = new YolCreateSmartPresentation().configureParams(await createProject()).photosLimit;
  // Both limits and the middle between them: few photos tempt a book to leave its title or ending
  // out, many need the added pages.
  for (const count of [min, Math.round((min + max) / 2), max]) {
    const book = await createSmartBook(sampleSelection(count), { createProject });
    expect(book.smart.unusedPhotosId).toEqual([]);
    const texts = textsOf(book);
    // Holds for the designs that are kept out of smart books as well: they aren't used for the
    // inner slides, but still open and close the book.
    expect([texts[0], texts.at(-1)]).toEqual(['Our year', 'The end']);
  }
});

test('slides share their photos out, so that each finds a design for its number', async () => {
  const createProject = () => createBook([title(0), inner(2), inner(3), inner(4), ending(0)]);
  const book = await createSmartBook(sampleSelection(32), { createProject });
  expect(book.smart.unusedPhotosId).toEqual([]);
  // 20 pages and two end papers make 11 spreads, of which the title and the ending take two. The
  // other nine have to hold 32 photos, between three and four each, so the counts must vary among
  // the designs for 2, 3 and 4.
  expect(textsOf(book).slice(1, -1)).toEqual(Array(9).fill('Summer'));
});

test('every photo has the frame of its design, however often that is used', async () => {
  const simpleFrame = Object.assign(new SimpleFrameData(), { sizeInMM: 3 });
  // One framed slot with its own words on each half, so that a page can be matched to a design of
  // its own.
  const framed: Spread = () =>
    [0, 0.5].flatMap((x) => [photoSlot(x + 0.05, 0.05, 0.4, 0.8, { simpleFrame }), words('Summer', x + 0.05)]);
  const createProject = () => createBook([framed, framed, framed]);
  // Three designs have to serve 80 photos on at most 40 pages, so each is used again and again. If
  // one use took the frame away from the design, the later slides would lack it.
  const { presentation } = await createSmartBook(sampleSelection(80), { createProject });
  const slots = presentation.getAllComps<ContentImageData>({ ofType: SlideCompType.CONTENT_IMAGE });
  expect(slots.map((slot) => slot.simpleFrame.sizeInMM)).toEqual(Array(80).fill(3));
});
