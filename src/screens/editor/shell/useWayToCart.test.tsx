/*
 * Runs useWayToCart on stub stores for four projects opened from the cart and checks whether it
 * offers a way out. Mode and project are the same throughout, so the result hangs on cart,
 * purchases and pictures.
 */
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { EditorMode } from '@/common/EditorMode';
import { RootStoreProvider } from '@/stores/useStores';
import { useWayToCart } from './useWayToCart';

// In the second row the cart still finds the order, so the earlier purchase doesn't count and the
// hook returns undefined. In the last, missing pictures suffice although the project is in the
// cart.
test.each([
  { project: 'was ordered elsewhere', isInCart: false, isOrdered: true, photos: 2, canLeave: true },
  { project: 'was ordered once and is in the cart again', isInCart: true, isOrdered: true, photos: 2, canLeave: false },
  { project: 'waits in the cart', isInCart: true, isOrdered: false, photos: 2, canLeave: false },
  { project: 'has lost its photos', isInCart: true, isOrdered: false, photos: 0, canLeave: true },
])('a project of the cart that $project can be left as it is: $canLeave', (situation) => {
  const { isInCart, isOrdered, photos, canLeave } = situation;
  const stores = {
    editorStore: {
      mode: EditorMode.EDIT_FROM_CART,
      project: { id: 'book' },
      presentation: { hasPictures: photos > 0 },
    },
    cartStore: { getOrderByUuid: () => (isInCart ? {} : undefined) },
    purchasesStore: { hasOrdered: () => isOrdered },
  };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <RootStoreProvider value={stores as never}>{children}</RootStoreProvider>
  );
  expect(renderHook(useWayToCart, { wrapper }).result.current !== undefined).toBe(canLeave);
});
