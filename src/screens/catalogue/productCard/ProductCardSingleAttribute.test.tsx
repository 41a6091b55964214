import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AttributeRow } from '@/stores/offer/Attribute';
import type { RootStore } from '@/stores/RootStore';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { ProductCardSingleAttribute } from './ProductCardSingleAttribute';

const details = { header: 'Delivery', text: '<p>Soon</p>', image: { src: '', timestamp: null } };
const root = { configStore: { availableFonts: [] } } as unknown as RootStore;

test.each([
  ['complete details', { details }, ['Select attribute Fast & safe']],
  ['details without text', { details: { ...details, text: '' } }, []],
  ['a promo code', { details, promoCode: 'SUN' }, ['Copy promo code SUN']],
])('a row with %s', (_, row, buttons) => {
  const json = {
    label: '<b>Fast</b> &amp; safe',
    sub: '',
    icon: { src: '', timestamp: null },
    themeColor: '',
    promoCode: '',
    type: 'other',
  };
  const onPress = vi.fn<() => void>();
  renderInApp(
    <RootStoreProvider value={root}>
      <ProductCardSingleAttribute attributeRow={new AttributeRow({ ...json, ...row })} onPress={onPress} />
    </RootStoreProvider>,
  );
  expect(screen.queryAllByRole('button').map((button) => button.getAttribute('aria-label'))).toEqual(buttons);
  fireEvent.click(screen.getByText('Fast'));
  expect(onPress).toHaveBeenCalledTimes(buttons[0]?.startsWith('Select') ? 1 : 0);
});
