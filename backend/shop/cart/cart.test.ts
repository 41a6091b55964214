import { createHash } from 'node:crypto';
import { afterAll, beforeEach, expect, test } from 'vitest';
import type { SimpleParams } from '../../editor/types';
import { saveTestProject } from '../../saveTestProject';
import { pickupPoints } from './deliveryOptions';
import { startTestBackend } from '../../testBackend';

const backend = await startTestBackend();
afterAll(() => backend.stop());

type Headers = Record<string, string>;
interface OrderReply {
  id: number;
  uuid: string;
  selected: boolean;
  quantity: number;
  thumb: string;
  sum_price: { value: number };
  sum_discount_price: { value: number } | null;
  description_components: { custom_text: string; pages: number; paper_type_name: string };
}
interface CartReply {
  id: number;
  orders: OrderReply[];
  prices: { sum: { value: number; currency: string }; delivery: { value: number } };
  promo_codes: { code: string; order_id: number | null }[];
  code?: number;
}

let anna: Headers;
beforeEach(async () => {
  await backend.control('reset');
  anna = await backend.signIn();
});

const post = (path: string, body: object) => backend.send<CartReply>('POST', `/shop/${path}`, body, anna);

async function order(editorProduct: string, params?: SimpleParams[]): Promise<OrderReply> {
  const project = await saveTestProject(backend, anna, editorProduct, params);
  const { body: cart } = await post('cart/order/add', { ...project, _state: [] });
  return cart.orders.find(({ uuid }) => uuid === project.uuid)!;
}

const courier = {
  provider: { id: 1 },
  deliveryAddress: { firstName: 'Anna', postCode: '30-001' },
  pickupPoint: null,
  alternativePickupPoint: null,
};

test('the server works out every price: pages, copies, add-ons, codes and delivery', async () => {
  const book = await order('1141');
  expect(book.sum_price.value).toBe(99);
  await post(`cart/order/${book.id}/update`, {
    data: { ...book, quantity: 2, sumPrice: { value: 1, currency: 'PLN' } },
  });
  await post(`cart/order/${book.id}/addon`, { orderId: book.id, option: 'gift_box', variant: 'yes' });
  await post('cart/promo-code/add', { code: 'SUNNY20', orderId: book.id });
  const { body: cart } = await post('cart/delivery/update', { data: courier });
  expect(cart.orders[0]).toMatchObject({
    quantity: 2,
    sum_price: { value: 228 },
    sum_discount_price: { value: 182.4 },
  });
  expect(cart.prices).toMatchObject({ delivery: { value: 17 }, sum: { value: 199.4, currency: 'PLN' } });

  const { body: unselected } = await post('cart', { _state: [{ orderId: book.id, uuid: book.uuid, selected: false }] });
  expect(unselected.prices.sum.value).toBe(0);
});

const ofSize = (format: string, copies = 0): SimpleParams => ({
  attributeValues: { format },
  slideCopies: { [`print-${format}`]: copies },
});

test('an order names and charges the sizes that its project has', async () => {
  const prints = await order('161', [ofSize('161', 59), ofSize('163', 1), ofSize('162')]);
  expect(prints).toMatchObject({
    quantity: 60,
    sum_price: { value: 60.2 },
    description_components: { custom_text: '10 × 13 cm, 13 × 16 cm', paper_type_name: 'jedwabisty mat' },
  });
  const mug = await order('411', [ofSize('412')]);
  expect([mug.sum_price.value, mug.description_components.custom_text]).toEqual([39, '450 ml']);
});

test('the picture of a project has a whole address, since phones know no other', async () => {
  const { uuid } = await order('1471');
  const { body: login } = await backend.send<{ session_id: string }>('GET', '/shop/tarnwell/login', undefined, anna);
  const editor = { 'session-id': login.session_id };
  const path = `/editor/api/editor/projects/${uuid}/thumb/`;
  const picture = { name: 'thumb.jpg', size: 1, checksum: createHash('md5').update('x').digest('hex') };
  type Target = { uploadUrl: string; uploadHeaders: Headers };
  const { body: target } = await backend.send<Target>('POST', path, picture, editor);
  await fetch(target.uploadUrl, { method: 'PUT', headers: target.uploadHeaders, body: 'x' });
  await backend.send('POST', `${path}uploaded/`, undefined, editor);
  const { body: cart } = await post('cart', {});
  expect(cart.orders[0]?.thumb).toContain(`${backend.origin}/storage/files/`);
});

test('planners, which have no cover, have a page more in the cart, where the app takes one off', async () => {
  expect((await order('801')).description_components.pages).toBe(13);
});

test.each([
  ['NOTHING', 1000],
  ['WINTER', 1006],
  ['SUNNY20', 1009],
])('the code %s is refused with %i in a cart with a canvas', async (code, refusal) => {
  await order('1471');
  expect((await post('cart/promo-code/verify', { code })).body.code).toBe(refusal);
});

test('a cart with a code of its own refuses any other, and says why', async () => {
  await order('1141');
  await post('cart/promo-code/add', { code: 'WELCOME10', orderId: null });
  const refusals = await Promise.all(
    ['LETTER10', 'SUNNY20'].map(async (code) => (await post('cart/promo-code/verify', { code })).body.code),
  );
  expect(refusals).toEqual([17001, 1002]);
});

test('pickup points are found without their accents', () => {
  expect(pickupPoints('krakow dluga', 'PL').map(({ street }) => street)).toEqual(['Długa 44']);
});

test('a cart is ordered only when it is ready, and paid only at the gate', async () => {
  const [bought, kept] = [await order('770'), await order('1471')];
  const state = [bought, kept].map(({ id, uuid }) => ({ orderId: id, uuid, selected: uuid === bought.uuid }));
  const { body: cart } = await post('cart/delivery/update', { data: courier, _state: state });
  const complete = (sum = cart.prices.sum) =>
    backend.send<{ cart: CartReply; code?: number }>(
      'POST',
      '/shop/checkout/complete',
      { _state: state, data: { id: cart.id, prices: { sum }, isInvoiceRequired: false } },
      anna,
    );

  expect((await complete()).body.code).toBe(149);
  await post('cart/order/uploaded', { uuid: bought.uuid, _state: state });
  expect((await complete({ value: 1, currency: 'PLN' })).body.code).toBe(306);
  const { body: completed } = await complete();
  expect(completed.cart.orders.map(({ uuid }) => uuid)).toEqual([kept.uuid]);
  expect((await complete()).body.code).toBe(311);

  type Options = { options: { type: string; config: { authorization: string; control: string; amount: number } }[] };
  const { body: payment } = await backend.send<Options>(
    'GET',
    `/shop/checkout/cart/${cart.id}/payment-options`,
    undefined,
    anna,
  );
  const { authorization, control, amount } = payment.options.find(({ type }) => type === '39')!.config;
  const start = (secret: string) =>
    backend.send<{ payment: { url: string } }>(
      'POST',
      '/gates/rest-sandbox/merchant/local/payment',
      {
        orderId: control,
        amount,
        currency: 'PLN',
        successReturnUrl: 'http://shop/?status=ok',
        failureReturnUrl: 'http://shop/?status=fail',
      },
      { authorization: `Bearer ${secret}` },
    );
  expect((await start('guessed')).status).toBe(401);
  const { body: gate } = await start(authorization);
  const fields = [...(await (await fetch(gate.payment.url)).text()).matchAll(/name="(\w+)" value="([^"]*)"/g)].slice(
    0,
    4,
  );
  const form = new URLSearchParams(fields.map(([, name, value]) => [name!, value!]));
  const verdict = await fetch(`${backend.origin}/gates/verdict`, { method: 'POST', body: form, redirect: 'manual' });
  expect(verdict.headers.get('location')).toBe('http://shop/?status=ok');

  const { body: history } = await backend.send('GET', '/shop/account/history', undefined, anna);
  expect(history).toMatchObject([{ id: cart.id, status: 'payed', is_payable: false, orders: [{ uuid: bought.uuid }] }]);
  const [{ ordered_at: time }] = history as [{ ordered_at: { value: string } }];
  expect(time.value, 'with its zone').toMatch(/Z$/);
});
