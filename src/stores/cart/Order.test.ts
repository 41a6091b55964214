/*
 * Checks what an order derives from the shop's answer: its tags, its add-ons by section, and
 * whether a repeated answer causes work for observers. Orders are built from sample JSON with a
 * few values replaced, and the second constructor argument tells whether they come from the web.
 * Later answers go in through `updateFromJSON`, as a whole new set of values.
 */
import { autorun } from 'mobx';
import { beforeAll, expect, test } from 'vitest';
import { installTexts } from '@/i18n/t';
import { Order, type OrderJson } from './Order';
import { sampleOption, sampleOrder } from './sampleCart';

// The expected tags are English texts, so these have to be installed first.
beforeAll(() => installTexts('en', 'quillmere'));

test.each([
  ['kalendarz-basic', 2, { pages: 13 }, ['12 months', 'Qty: 2']],
  ['kalendarz-basic', 1, { pages: 1, customText: 'A4' }, ['A4', 'Qty: 1']],
  ['odbitka', 30, { pages: 0, paperTypeName: 'glossy' }, ['Photos: 30', 'Paper: glossy']],
  ['odbitka', 0, null, []],
  ['fotoksiazka', 1, { pages: '24' }, ['Qty: 1', '24 pages']],
  // Sold as a photobook, so it shows its pages.
  ['fotoksiazka-basic', 1, { pages: 1 }, ['Qty: 1', '1 page']],
  ['harmonijka', 1, { pages: 10 }, ['Qty: 1']],
])('tags of %s, %i times, with %j', (productGroup, quantity, descriptionComponents, tags) => {
  const order = new Order(sampleOrder(1, { productGroup, quantity, descriptionComponents }), false);
  expect(order.tags).toEqual(tags);
});

test('add-ons are listed under their headings, and only those asked for', () => {
  const improvements = [
    { name: 'Boxes', options: [sampleOption({ id: 1, checked: true }), sampleOption({ id: 2 })] },
    // Groups may use the same ids.
    { name: 'Paper', options: [sampleOption({ id: 2, symbol: 'silk', checked: true })] },
  ];
  const upselling = { name: 'Often added', options: [sampleOption({ id: 4 })] };
  const order = new Order(sampleOrder(1, { improvements, upselling }), false);
  const list = (ids: readonly string[]) =>
    order.getAddonsMappedToSectionListByIds(ids).map(({ title, data }) => [title, data.map(({ id }) => id)]);
  expect(list(order.getAddonsIds())).toEqual([
    ['Boxes', [1, 2]],
    ['Paper', [2]],
    ['Often added', [4]],
  ]);
  // The option of Paper shares id 2 with an unselected one of Boxes. It stays out because keys
  // combine symbol and id.
  expect(list(order.getAddonsIds(true))).toEqual([
    ['Boxes', [2]],
    ['Often added', [4]],
  ]);
  expect(order.selectedAddons.map(({ name }) => name)).toHaveLength(2);
  expect([order.isEveryAddonSelected, order.isAnyAddonAvailable]).toEqual([false, true]);

  order.updateFromJSON(sampleOrder(1, { improvements: [], upselling: { options: [sampleOption({ id: 4 })] } }));
  expect(list(order.getAddonsIds())).toEqual([]);
  // The upselling lost its name, so its option isn't offered. `every` is true for an empty list,
  // which is why everything counts as selected while nothing is available.
  expect([order.isEveryAddonSelected, order.isAnyAddonAvailable]).toEqual([true, false]);
});

const unreadable = sampleOption({ price: { value: 1, currency: 'XYZ' } });
test.each([
  { upselling: null, improvements: null, addons: null },
  { upselling: {}, improvements: [null] },
  { upselling: { name: 'Often added', options: null }, improvements: [{ name: 'Boxes', options: [unreadable] }] },
])('an order opens without the add-ons that can not be read: %j', (addons) => {
  // The cast lets through shapes that `OrderJson` forbids.
  const order = new Order({ ...sampleOrder(1), ...addons } as unknown as OrderJson, false);
  expect(order.isAnyAddonAvailable).toBe(false);
});

test('an order that an answer did not change is not drawn again', () => {
  const json = sampleOrder(1, { improvements: [{ name: 'Boxes', options: [sampleOption({ checked: true })] }] });
  const order = new Order(json, false);
  let drawings = 0;
  // Runs once at the start, which is the first drawing, and follows only the values read here.
  const end = autorun(() => {
    drawings += 1;
    return [order.tags, order.sumPrice, order.selectedAddons, order.isEveryAddonSelected, order.quantity];
  });
  // The copy brings new objects with equal content. Prices are compared by structure and selected
  // add-ons by their JSON, so the observer isn't called.
  order.updateFromJSON(JSON.parse(JSON.stringify(json)));
  expect(drawings).toBe(1);
  order.updateFromJSON({ ...json, sumPrice: { value: 90, currency: 'PLN' } });
  expect(drawings).toBe(2);
  end();
});

test('a web order has add-ons that cannot be changed', () => {
  const addons = [{ name: 'Box', sumPrice: { value: 3, currency: 'PLN' }, isImprovement: true }];
  // The sample's least quantity is expected to be 1 as well: with both limits equal there is
  // nothing to choose.
  const order = new Order(sampleOrder(1, { addons, quantityMax: 1 }), true);
  expect(order.selectedAddons).toHaveLength(1);
  expect(order.isQuantityEditable).toBe(false);
  expect(order.toServerJSON().addons).toEqual(addons);
});
