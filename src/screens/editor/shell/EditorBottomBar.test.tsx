/*
 * Renders the bar with a hand-made store and compares its count and the titles of its buttons, in
 * order, for several products. The limit is 10 photos and the project has 24 pages throughout, so
 * a count of 24 means pages and 9 means photos.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { EditorMode } from '@/common/EditorMode';
import { ProductType } from '@/engine/constants/ProductType';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { EditorBottomBar } from './EditorBottomBar';

interface Situation {
  type: ProductType;
  /** Of ten. */
  used: number;
  mode?: EditorMode;
}

/** What stands in the bar of a project of 24 pages. */
function read({ type, used, mode = EditorMode.NEW }: Situation) {
  // Holds only what the bar reads while it renders. A new field read there has to be added here
  // too.
  const editorStore = {
    mode,
    project: {},
    presentation: { hasPictures: used > 0, numberOfUsedPhotos: used, numberOfPages: 24 },
    photosLimits: { max: 10 },
    // The bar asks with one type or with a list, and flat() turns both into one list.
    isProductType: (types: ProductType | ProductType[]) => [types].flat().includes(type),
  };
  renderInApp(
    <RootStoreProvider value={{ editorStore, submitOrderStore: {}, services: {} } as never}>
      <EditorBottomBar />
    </RootStoreProvider>,
  );
  // A missing count reads as undefined, while a bar without any button fails the test right here.
  return {
    count: screen.queryByTestId('editor-count')?.textContent,
    buttons: screen.getAllByRole('button').map(({ textContent }) => textContent),
  };
}

// The two books show the edge of the limit: 9 of 10 still leaves room for more photos, 10 of 10
// doesn't. The calendar with one photo has room as well, but offers events instead.
test.each<[string, Situation, string | undefined, string[]]>([
  ['a calendar without photos', { type: ProductType.CALENDAR, used: 0 }, undefined, ['Add More Photos']],
  ['a calendar with one', { type: ProductType.CALENDAR, used: 1 }, undefined, ['Events', 'Add to Cart']],
  ['a book with room', { type: ProductType.PHOTOBOOK, used: 9 }, '24', ['Add More Photos', 'Add to Cart']],
  ['a full book', { type: ProductType.PHOTOBOOK, used: 10 }, '24', ['Add to Cart']],
  ['prints', { type: ProductType.PRINTS, used: 9 }, '9', ['Add More Photos', 'Add to Cart']],
  [
    'a canvas from the cart',
    { type: ProductType.CANVAS, used: 10, mode: EditorMode.EDIT_FROM_CART },
    undefined,
    ['Update Cart'],
  ],
])('%s has its own count and ways on', (_case, situation, count, buttons) => {
  expect(read(situation)).toEqual({ count, buttons });
});
