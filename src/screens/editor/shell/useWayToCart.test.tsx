import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { EditorMode } from '@/common/EditorMode';
import { RootStoreProvider } from '@/stores/useStores';
import { useWayToCart } from './useWayToCart';

test.each([
  { project: 'was ordered elsewhere', isInCart: false, isOrdered: true, canLeave: true },
  { project: 'was ordered once and is in the cart again', isInCart: true, isOrdered: true, canLeave: false },
  { project: 'waits in the cart', isInCart: true, isOrdered: false, canLeave: false },
])('a project of the cart that $project can be left as it is: $canLeave', ({ isInCart, isOrdered, canLeave }) => {
  const stores = {
    editorStore: { mode: EditorMode.EDIT_FROM_CART, project: { id: 'book' } },
    cartStore: { getOrderByUuid: () => (isInCart ? {} : undefined) },
    purchasesStore: { hasOrdered: () => isOrdered },
  };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <RootStoreProvider value={stores as never}>{children}</RootStoreProvider>
  );
  expect(renderHook(useWayToCart, { wrapper }).result.current !== undefined).toBe(canLeave);
});
