// From a saved project to an ordered cart at the local back end, with the real services and clients.
import { when } from 'mobx';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { saveTestProject } from '../../backend/saveTestProject';
import { annaSignIn, startTestBackend } from '../../backend/testBackend';
import { installTexts } from '@/i18n/t';
import { device } from '@/platform/device';
import { keyValueStores } from '@/platform/keyValueStore';
import { toast } from '@/platform/toast';
import { createAppServices } from '@/services/AppServices';
import { Env } from '@/services/config/Env';
import { RootStore } from './RootStore';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
  Object.assign(Env, { FYX_API_URL: `${backend.origin}/shop`, YOL_API_URL: `${backend.origin}/editor` });
  await installTexts('en', 'quillmere');
});
afterAll(() => backend.stop());

const messages: string[] = [];
beforeEach(async () => {
  messages.length = 0;
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  vi.spyOn(device, 'getPreferredRegions').mockReturnValue(['GB']);
  vi.spyOn(toast, 'show').mockImplementation(({ text1 }) => void messages.push(text1));
  for (const name of ['global-app-storage', 'user-anonymous-storage', 'user-1-storage']) {
    keyValueStores.open(name).clearAll();
  }
  await backend.control('reset');
});

let stores: RootStore;
/** What was tapped is sent a moment later. */
const hasShopHeardAll = () => {
  const { cartStore } = stores;
  return (
    cartStore.changeSelectionLoadingState === 'done' &&
    cartStore.changeQuantityLoadingState === 'done' &&
    cartStore.toggleAddonsLoadingState === 'done'
  );
};
// Whatever is still on its way would reach the next test's back end.
afterEach(() => when(() => hasShopHeardAll() && stores.cartStore.cartExclusionsLoadingState === 'done'));

/** The stores of a signed-in customer with one order for each of the editor's products. */
async function fillCart(...products: string[]) {
  stores = new RootStore(createAppServices());
  await stores.initApp();
  await stores.userStore.signInAndFetchUser(annaSignIn.email, annaSignIn.password);
  const customer = await backend.signIn();
  for (const product of products) {
    const project = await saveTestProject(backend, customer, product);
    stores.myProjectsStore.saveThatProjectWasAddedToCart(project.uuid);
    expect(await stores.cartStore.addOrder(project)).toMatchObject({ uuid: project.uuid });
  }
  return stores;
}

const address = { firstName: 'Anna', lastName: 'Reed', street: 'Mill Lane', houseNumber: '1', city: 'York' };
const courier = { provider: { id: 1 }, deliveryAddress: { ...address, postCode: 'YO1 7HH', phone: '1234567' } };

async function choosePost() {
  const { cartStore, services } = stores;
  const response = await cartStore.requestCart((_state) => services.api.updateDelivery({ data: courier, _state }));
  expect(response.ok).toBe(true);
}

test('what is tapped on a slow network is listed and charged', async () => {
  const { cartStore } = await fillCart('1141', '1471');
  const [book, canvas] = cartStore.orders;
  await backend.control('next', { path: '/shop/cart/order', delay: 300 });
  void cartStore.fetchCart();
  for (const option of book!.addonOptions) void cartStore.toggleAddonSelection(book!, option);
  cartStore.changeOrderQuantity(book!, 3);
  cartStore.toggleOrderSelection(canvas!);
  expect([book!.selectedAddons.length, book!.quantity, canvas!.selected]).toEqual([2, 3, false]);
  await when(hasShopHeardAll);
  const shown = { orders: cartStore.toServerJSON().orders, sum: cartStore.prices!.sum.value };
  expect([book!.selectedAddons.length, book!.quantity, canvas!.selected]).toEqual([2, 3, false]);
  expect(shown.sum).toBe(book!.sumPrice.value);

  await cartStore.fetchCart();
  expect({ orders: cartStore.toServerJSON().orders, sum: cartStore.prices!.sum.value }).toEqual(shown);
});

test('what was unticked stays so after a new start', async () => {
  const { cartStore } = await fillCart('1141', '1471');
  cartStore.toggleOrderSelection(cartStore.orders[1]!);
  await when(hasShopHeardAll);
  const { sum } = cartStore.prices!;
  stores = new RootStore(createAppServices());
  await stores.initApp();
  await stores.cartStore.fetchCart();
  expect(stores.cartStore.orders.map(({ selected }) => selected)).toEqual([true, false]);
  expect(stores.cartStore.prices!.sum).toEqual(sum);
});

test('an order whose answer gets lost is placed once', async () => {
  const { cartStore, myProjectsStore } = await fillCart('1141', '1471');
  const [book, canvas] = cartStore.orders;
  expect(await cartStore.markProjectAsUploaded(book!.uuid)).toBe(true);
  cartStore.toggleOrderSelection(canvas!);
  await choosePost();
  expect(cartStore.delivery?.summary?.firstLine).toBe('Anna Reed');
  expect(await cartStore.validateSelectedOrders()).toBe(true);

  await backend.control('next', { path: '/shop/checkout/complete', status: 0, isAfterWork: true });
  expect(await cartStore.completeCart()).toBe(false);
  expect(cartStore.completeCartLoadingState).toBe('noConnection');
  expect(await cartStore.completeCart()).toBe(false);
  expect([cartStore.completeCartLoadingState, cartStore.summaryErrorMessage]).toEqual(['error', 'Already ordered']);

  await cartStore.fetchCart();
  expect(cartStore.orders.map(({ uuid }) => uuid)).toEqual([canvas!.uuid]);
  expect(myProjectsStore.projectsAddedToCart).toEqual([canvas!.uuid]);
});

test('a code makes the books cheaper until it is removed', async () => {
  const { cartStore } = await fillCart('1141', '1161', '1471');
  const { promoCodes } = cartStore;
  const before = cartStore.prices!.sum.value;
  expect(await promoCodes.verifyAndApplyPromoCode('sunny20')).toBeUndefined();
  expect(cartStore.orders.map(({ sumDiscountPrice }) => sumDiscountPrice !== null)).toEqual([true, true, false]);
  expect([promoCodes._list.length, promoCodes.list.length]).toEqual([2, 1]);
  await promoCodes.removePromoCode(promoCodes.list[0]!);
  expect([promoCodes._list, cartStore.prices!.sum.value]).toEqual([[], before]);
  expect(await promoCodes.verifyAndApplyPromoCode('WINTER')).toEqual({ message: 'Cart promo code has expired' });
  expect(messages).toEqual(['Promo code applied successfully']);
});
