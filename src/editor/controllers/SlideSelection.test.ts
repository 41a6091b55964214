/*
 * Tests the selection of prints with real parameters and a hand-made presentation around them.
 * `select` builds one print for each given id and returns the selection with a reader for the
 * copies. Toasts are caught in `messages`, so a refused press can be told from one that changed
 * nothing. The limits are checked by pressing twice: the first press is let through, the second is
 * refused.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Parameters } from '@/editor/project/Parameters';
import { ProductType } from '@/engine/constants/ProductType';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { installTexts } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { SlideSelection, type SlideSelectionHost } from './SlideSelection';

const messages: string[] = [];
// Attached once for the whole file, and it keeps pushing to this one array.
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
beforeAll(() => installTexts('en', 'quillmere'));
// Emptied in place, because the toast host holds on to the same array.
beforeEach(() => void (messages.length = 0));

/** Prints of one photo each, with their number of copies. */
function select(copies: Record<string, number>, { min = 1, max = 10, undeletable = '' } = {}) {
  // One object serves all the slides, since the copies are kept in it by slide id.
  const parameters = new Parameters(new ProjectParamsData());
  parameters.slideRefs = new Map(Object.entries(copies));
  // The sky comes first in the slots, so that taking simply the first slot instead of the
  // customer's photo would fail.
  const slides = Object.keys(copies).map((id) => ({
    id,
    imageSlots: [
      { id: 'sky', hasCustomerPhoto: false },
      { id: `photo of ${id}`, hasCustomerPhoto: true },
    ],
    isEditableTextAvailable: false,
  }));
  const editorStore = {
    photosLimits: { min, max },
    project: { getParametersBySlideId: () => parameters },
    presentation: {
      slides,
      getSlideById: (id: string) => slides.find((slide) => slide.id === id),
      // A getter, so that the limits are compared with the copies as they are after earlier
      // presses.
      get numberOfUsedPhotos() {
        return [...parameters.slideRefs.values()].reduce((sum, count) => sum + count, 0);
      },
      deleteSlideById: (id: string) => id !== undeletable,
    },
    isProductType: (type: ProductType) => type === ProductType.PRINTS,
  };
  const selection = new SlideSelection(editorStore as unknown as SlideSelectionHost);
  selection.activate();
  return { selection, getCopies: () => [...parameters.slideRefs.values()] };
}

test('the selection ends with its last print, but not when all are unselected together', () => {
  const { selection } = select({ a: 1, b: 1 });
  // Selected before `a`, although it comes later in the book: the first slide is the first one
  // selected.
  selection.selectSlide('b');
  selection.selectSlide('a');
  expect([selection.areAllSelected, selection.imageSlotForFirstSelectedSlide?.id]).toEqual([true, 'photo of b']);
  selection.unselectAll();
  expect(selection.isActive).toBe(true);
  // The first toggle selects `a` again, and the second takes out the last print and so ends the
  // selection.
  selection.toggleSlide('a');
  selection.toggleSlide('a');
  expect(selection.isActive).toBe(false);
});

test.each([
  ['none', [], 0],
  ['equal ones', ['a', 'b'], 2],
  ['different ones', ['a', 'c'], -1],
])('the copies of %s', (_case, ids, expected) => {
  const { selection } = select({ a: 2, b: 2, c: 1 });
  for (const id of ids) selection.selectSlide(id);
  // Copies of 2 and 2 give 2, while 2 and 1 differ and give -1.
  expect(selection.quantityOfSlideRefForSelectedSlides).toBe(expected);
});

test('one press may go past the maximum, the next one is refused', () => {
  const { selection, getCopies } = select({ a: 1, b: 1, c: 1 }, { max: 4 });
  selection.selectAll();
  // Three copies are below the maximum of 4, so all three prints gain one and the sum is 6. The
  // next press finds 6 and is refused.
  selection.increaseQuantityOfSelectedSlides();
  expect([getCopies(), messages]).toEqual([[2, 2, 2], []]);
  selection.increaseQuantityOfSelectedSlides();
  expect([getCopies(), messages]).toEqual([[2, 2, 2], ['Maximum number of photos reached']]);
});

test('prints keep one copy each, and the order its minimum', () => {
  const { selection, getCopies } = select({ a: 2, b: 1 }, { min: 2 });
  selection.selectAll();
  // The sum of 3 is above the minimum of 2, so the press counts: `a` goes from 2 to 1, and `b`
  // stays at its one copy. The next press finds 2 and is refused.
  selection.decreaseQuantityOfSelectedSlides();
  expect([getCopies(), messages]).toEqual([[1, 1], []]);
  selection.decreaseQuantityOfSelectedSlides();
  expect([getCopies(), messages]).toEqual([[1, 1], ['Minimum number of photos required']]);
});

test('prints that may not go stay selected', () => {
  const { selection } = select({ a: 1, b: 1, c: 1 }, { undeletable: 'b' });
  selection.selectAll();
  selection.removeSelectedSlides();
  expect([...selection.selectedSlides]).toEqual(['b']);
});
