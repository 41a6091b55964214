/*
 * Fills whole books and checks that no chosen photo is left over, for narrow and wide page ranges,
 * with and without end papers, and with joined pages. The number of photos is taken from the
 * limits of `configureParams`, so the tests hold those limits against what `create` really places.
 * Themes, counts and times come from one generator that the file shares, so an extra draw shifts
 * all later ones.
 */
import { expect, test, vi } from 'vitest';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { YolCreateNewPresentation } from '@/engine/operations/processes/YolCreateNewPresentation';
import { readSampleProject, sampleEditorApi } from '../../../../tests/sampleEngine';
import { createRandom, createSmartBook, sampleSelection, setUpSmartEngine } from '../../../../tests/smartBook';
import { YolCreateSmartPresentation } from './YolCreateSmartPresentation';

// Every creation reports its clusters.
vi.spyOn(console, 'log').mockImplementation(() => {});

const DAY = 24 * 3600 * 1000;
const random = createRandom(47);
const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;

interface Book {
  readonly pages: readonly [from: number, to: number];
  readonly theme: string;
  readonly hasEndPapers: boolean;
  readonly arePagesJoined: boolean;
}

/**
 * Builds a new project at each call, because a creation changes its documents in place and a
 * filled book can't serve twice.
 */
function createEmptyBook({ pages: [pagesFrom, pagesTo], theme, hasEndPapers, arePagesJoined }: Book) {
  const { project, ...segments } = readSampleProject(hasEndPapers ? 'smartPhotobook' : 'photobook', theme);
  // The book starts at its fewest pages, so that any further ones have to be added while it is
  // filled.
  Object.assign(project.pagesSettings!, { pagesFrom, pagesTo, pagesInitial: pagesFrom });
  if (arePagesJoined) project.blockWorkspace!.splitType = WorkspaceSplit.JOINED;
  return YolCreateNewPresentation.create(segments, project, sampleEditorApi);
}

test.each([
  ['with end papers', true, false],
  ['without end papers', false, false],
  ['whose pages are joined', false, true],
])('books %s show every chosen photo, whatever their number of pages', async (_case, hasEndPapers, arePagesJoined) => {
  // Ranges of a single page count leave no room to add slides; the last one leaves much.
  for (const pages of [
    [20, 22],
    [24, 24],
    [24, 26],
    [40, 40],
    [20, 60],
  ] as const) {
    // The theme is drawn inside the function, so the book that the limits are read from and the
    // ones that are filled can differ in theme.
    const createProject = () =>
      createEmptyBook({ pages, theme: pick(['porto', 'sahara', 'nordlys']), hasEndPapers, arePagesJoined });
    setUpSmartEngine([]);
    const { min, max } = new YolCreateSmartPresentation().configureParams(await createProject()).photosLimit;
    // The upper limit itself, and a count from the lower limit up to just below it. Where both
    // limits are equal, the second count is that same number.
    for (const count of [max, min + Math.floor(random() * (max - min))]) {
      const photos = sampleSelection(count).map((photo, index) => {
        // Spreads the photos over some twenty days in no order, while the added index in
        // milliseconds keeps two photos of one day from sharing a time.
        return { ...photo, creationTime: Math.ceil(random() * 20) * DAY + index };
      });
      const { smart } = await createSmartBook(photos, { createProject });
      expect(smart.unusedPhotosId).toEqual([]);
    }
  }
});

test('a book whose pages come in steps shows as many photos as its last step has room for', async () => {
  const createProject = async () => {
    const book = await createEmptyBook({ pages: [20, 42], theme: 'porto', hasEndPapers: true, arePagesJoined: false });
    book.productFamily.groupSlidesByPagesMultiplier = true;
    // From 20 pages in steps of 4 the book reaches 40 but not 42, so the upper limit has to be
    // worked out for 40.
    book.project.pagesSettings!.additionalPagesMultiplier = 4;
    return book;
  };
  setUpSmartEngine([]);
  const { max } = new YolCreateSmartPresentation().configureParams(await createProject()).photosLimit;
  const book = await createSmartBook(sampleSelection(max), { createProject });
  expect(book.smart.unusedPhotosId).toEqual([]);
  // The cover, and 40 pages with two end papers.
  expect(book.presentation.slides.length).toBe(1 + 21);
});
