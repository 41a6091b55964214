import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import type { RootStore } from '@/stores/RootStore';
import { OfferProduct } from '@/stores/offer/OfferProduct';
import type { OfferProductJson } from '@/stores/offer/responseSchemas';
import { RootStoreProvider } from '@/stores/useStores';
import { buildOffer } from '../../../../backend/shop/offer/buildOffer';
import { regionOf } from '../../../../backend/shop/regions';
import { router } from '../../../../tests/expo-router';
import { callsOf, fakeServices } from '../../../../tests/fakeServices';
import { renderInApp } from '../../../../tests/renderInApp';
import { ProductCardBottomBar } from './ProductCardBottomBar';

const products = buildOffer(regionOf('gb'), 'http://shop').categories.flatMap((category) => category.products);
beforeEach(() => router.navigate.mockClear());

test.each([
  ['several variants', 11, { isVariantSelectorAllowed: false }, undefined, '/variants/[id]'],
  ['a single variant', 31, { isVariantSelectorAllowed: false }, 311, undefined],
  ['variants on the card', 51, { isVariantSelectorAllowed: true, selectedVariantId: 512 }, 512, undefined],
])('"next" on a product with %s', (_, id, extra, openedVariantId, route) => {
  const product = new OfferProduct(products.find((item) => item.id === id) as OfferProductJson);
  const services = fakeServices();
  const openNewProject = vi.fn<(variant: { id: number }) => Promise<void>>(async () => undefined);
  const root = { services, editorStore: { openNewProject } } as unknown as RootStore;
  renderInApp(
    <RootStoreProvider value={root}>
      <ProductCardBottomBar
        product={product}
        isVariantSelectorAllowed={product.shouldAllowVariantSelectorInProductCard}
        selectedVariant={product.variants[1] ?? product.variants[0]!}
      />
    </RootStoreProvider>,
  );
  fireEvent.click(screen.getByRole('button'));

  expect(callsOf(services.analytics, 'logEvent')).toEqual([['Event', ['Button Pressed', 'Offer'], 'Next', extra]]);
  expect(openNewProject.mock.calls.map(([variant]) => variant.id)).toEqual(openedVariantId ? [openedVariantId] : []);
  expect(router.navigate.mock.calls.map(([target]) => (target as { pathname: string }).pathname)).toEqual(
    route ? [route] : [],
  );
});
