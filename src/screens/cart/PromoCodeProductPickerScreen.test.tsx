/*
 * Checks what the cart's field holds after the picker below it has tried to apply a code. Both are
 * rendered on one cart store, and the fake shop holds its answers back, so a test can change the
 * field or the cart while the request is still waiting.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { PromoCode } from '@/stores/cart/PromoCode';
import { sampleOrder } from '@/stores/cart/sampleCart';
import { RootStoreProvider } from '@/stores/useStores';
import { noNetwork, refusal } from '../../../tests/fakeServices';
import { openCart } from '../../../tests/openCart';
import { renderInApp } from '../../../tests/renderInApp';
import { PromoCodeInput } from './PromoCodeInput';
import { PromoCodeProductPickerScreen } from './PromoCodeProductPickerScreen';

const orders = [sampleOrder(1), sampleOrder(2)];
const verification = { orders, quantityLeft: 1, activationPrice: { value: 0, currency: 'PLN' } };
/**
 * The verification travels as JSON text, the form in which the picker reads it from the route.
 */
const params = { promoCode: 'ONEBOOK', promoCodeInfo: JSON.stringify(verification) };
// Vitest moves this call above the imports. That works because params is read when the hook is
// called during rendering, by which time it has its value.
vi.mock('expo-router/react-navigation', () => ({ useRoute: () => ({ params }) }));

/** Below the cart's field, as far as the tests care. */
function openPicker() {
  const { store: cartStore, shop } = openCart(orders);
  // Requests now wait in shop.requests until a test answers them.
  shop.isLazy = true;
  renderInApp(
    <RootStoreProvider value={{ cartStore, services: cartStore.services } as never}>
      <PromoCodeInput />
      <PromoCodeProductPickerScreen />
    </RootStoreProvider>,
  );
  return { cartStore, shop };
}
const apply = () => act(async () => void fireEvent.click(screen.getByText('Apply to Selected')));
const readField = () => screen.getByRole<HTMLInputElement>('textbox').value;

// The code returns to the field only if the request got no answer, the field is still empty and
// the cart does not hold the code. The rows break these conditions one at a time: SUNNY20 stays
// because it was typed later, and a refusal is an answer.
test.each([
  { answer: 'no answer', response: noNetwork, typed: '', expected: 'ONEBOOK' },
  { answer: 'no answer while another code was typed', response: noNetwork, typed: 'SUNNY20', expected: 'SUNNY20' },
  { answer: 'no answer, but in the cart', response: noNetwork, isInCart: true, typed: '', expected: '' },
  { answer: 'a refusal, which a message tells', response: refusal(422, { code: 1003 }), typed: '', expected: '' },
])(
  'the code in the field, after its orders were picked, with $answer',
  async ({ response, isInCart, typed, expected }) => {
    const { shop } = openPicker();
    // One use is left, so the orders are offered as radio buttons and not as checkboxes.
    fireEvent.click(screen.getAllByRole('radio')[0]!);
    await apply();
    fireEvent.change(screen.getByRole('textbox'), { target: { value: typed } });
    if (isInCart) shop.addPromoCode('ONEBOOK', 1);
    await act(async () => shop.requests[0]!.answer(response as never));
    // The cart is asked for once more.
    await act(async () => shop.requests[0]!.answer());
    expect(readField()).toBe(expected);
  },
);

// The failed removal leaves an error in the loading state that applying also uses. Nothing is
// picked here, so apply() has to stop before it takes that old error for its own.
test('a code whose orders are still to be picked stays out of the field, also after another one could not be removed', async () => {
  const { cartStore, shop } = openPicker();
  await act(async () => {
    void cartStore.promoCodes.removePromoCode({ code: 'SUNNY20' } as PromoCode);
    shop.requests[0]!.answer(noNetwork as never);
  });
  await apply();
  expect(readField()).toBe('');
});
