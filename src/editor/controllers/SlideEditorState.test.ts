/*
 * Runs the page state of the slide editor, together with its focused surface, against a small book
 * that is built by hand. `open` gives the state and a list of the scrolls it asked for. The tests
 * walk through the page indexes and compare names, layout rights, texts and ends, then check when
 * the slide list has to follow and when it must rest.
 */
import { beforeAll, expect, test } from 'vitest';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { installTexts } from '@/i18n/t';
import { SlideEditorState, type SlideEditorStateHost } from './SlideEditorState';

beforeAll(() => installTexts('en', 'quillmere'));

/** A book of five slides, each with two pages and texts on the left, on both pages, and a locked one. */
function open({ slideIndex = 0, side = 'left' as PageSide, hasEndPapers = true, isBook = true } = {}) {
  // Collects the slide indexes that the state asks the list to go to.
  const scrolls: number[] = [];
  const workspace = {
    areFirstAndLastPageNotEditable: hasEndPapers,
    // Allows the layout change for any page, so a refusal in a test comes from the end papers.
    getWorkspacePageBySlideIndex: () => ({ allowLayoutChange: true }),
  };
  const texts = [
    { id: 'left', page: 'left', isEditable: true },
    { id: 'both', page: 'both', isEditable: true },
    { id: 'locked', page: 'both', isEditable: false },
  ];
  const slides = Array.from({ length: 5 }, (_, index) => ({ index, workspace, texts, layoutTags: [{ id: 'tag' }] }));
  const editorStore = {
    slideFocusedIndex: slideIndex,
    setSlideFocusedIndex: (index: number) => void scrolls.push(index),
    productFamily: { pagesPerSlide: 2, productType: 'photobook' },
    presentation: { slides, numberOfPages: hasEndPapers ? 6 : 8 },
    isProductType: () => isBook,
  };
  return { scrolls, state: new SlideEditorState(editorStore as unknown as SlideEditorStateHost, side) };
}

test('each page of a book has its name, and only block pages change their layout', () => {
  const { state } = open();
  // Five slides of two pages make ten indexes. The first step sets the index the state already
  // has, which changes nothing.
  const pages = Array.from({ length: 10 }, (_, index) => {
    state.setFocusedSurfaceIndex(index);
    return [state.focusedSurface.pageName, state.focusedSurface.allowLayoutChange];
  });
  // Indexes 0 and 1 are the cover, 2 and 9 the end papers, and 3 to 8 the pages 1 to 6.
  expect(pages).toEqual([
    ['Back Cover', true],
    ['Front Cover', true],
    ['Inner Cover', false],
    ...Array.from({ length: 6 }, (_, index) => [`Page: ${index + 1}/6`, true]),
    ['Inner Cover', false],
  ]);
  // The name is computed when it is read, so the reading has to happen inside the function that
  // may throw.
  expect(() => open({ isBook: false }).state.focusedSurface.pageName).toThrow('Not Implemented');
});

test('without end papers every page can be designed, and counts', () => {
  const { state } = open({ slideIndex: 1, hasEndPapers: false });
  const pages = Array.from({ length: 8 }, (_, index) => {
    // Skips the two cover pages: index 2 is page 1, and index 9 is page 8.
    state.setFocusedSurfaceIndex(index + 2);
    return [state.focusedSurface.pageName, state.focusedSurface.allowLayoutChange];
  });
  expect(pages).toEqual(Array.from({ length: 8 }, (_, index) => [`Page: ${index + 1}/8`, true]));
});

test.each([true, false])('the way on ends with the last page (end papers: %s)', (hasEndPapers) => {
  const { state } = open({ hasEndPapers });
  const ends = Array.from({ length: 10 }, (_, index) => {
    state.setFocusedSurfaceIndex(index);
    return state.focusedSurface.isEndOfProject;
  });
  // `indexOf` finds the first match, so 9 also shows that no earlier page counts as the end.
  expect(ends.indexOf(true)).toBe(9);
});

test('the texts of a page are those on it that can be edited', () => {
  const getTexts = (side: PageSide) =>
    open({ slideIndex: 2, side }).state.focusedSurface.editableTexts.map(({ id }) => id);
  expect([getTexts('left'), getTexts('right')]).toEqual([['left', 'both'], ['both']]);
});

test('the list follows to the slide of another page, and rests when the page is the same', () => {
  const { state, scrolls } = open({ side: 'right' });
  // The state starts on index 1, so the first step is no change. Pages 2 and 3 both lie on slide 1
  // and scroll to it, and the repeated 3 doesn't.
  for (const index of [1, 2, 3, 3]) state.setFocusedSurfaceIndex(index);
  expect(scrolls).toEqual([1, 1]);
});

test('pulled past the first and the last page, the book stays on them', () => {
  for (const [slideIndex, side, beyond] of [
    [0, 'left', -1],
    [4, 'right', 10],
  ] as const) {
    const { state, scrolls } = open({ slideIndex, side });
    const { index } = state.focusedSurface;
    // Index -1 gives slide -1 and index 10 gives slide 5, and the book has neither.
    state.setFocusedSurfaceIndex(beyond);
    expect([state.focusedSurface.index, scrolls]).toEqual([index, []]);
  }
});
