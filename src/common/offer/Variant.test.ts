import { expect, test } from 'vitest';
import { Variant, type VariantJson } from './Variant';

const zloty = (value: number) => ({ value, currency: 'PLN' });

const json: VariantJson = {
  id: 7,
  name: 'A4',
  label: { color: '#123456', text: 'New' },
  descriptionFields: [{ name: 'Paper', value: 'matte', image: null, icon: { src: 'icon', timestamp: null } }],
  image: { src: 'picture', timestamp: { value: '2025-04-07 11:55:03' } },
  pricesList: [{ text: '1-10 szt.', price: zloty(10), strikePrice: zloty(12) }],
  price: zloty(11),
  strikePrice: null,
  tarnwellFamilyId: '15',
  tarnwellProductId: '151',
  versionConstraint: '>1',
  variantCompositionLabel: null,
  virtualProductHash: 'abc',
  productGroup: 'a-group-from-next-year',
  isExpressDeliveryVariant: true,
};

test('the stored form is what the shop sent, and reads back as the same variant', () => {
  const variant = new Variant(json);
  variant.setHeight(200);
  const stored = variant.toServerJSON();
  expect(JSON.stringify(stored)).toBe(JSON.stringify(json));
  expect(new Variant(stored)).toMatchObject({ productGroup: 'other', editorProductGroup: 'other', height: 163 });
});

test.each([
  ['its own price without a list', [], '', 11],
  [
    'the lowest row, also when its own price is lower',
    [
      ['few', 30],
      ['many', 20],
    ],
    'many',
    20,
  ],
  [
    'the last of equal rows',
    [
      ['a', 20],
      ['b', 20],
      ['c', 25],
    ],
    'b',
    20,
  ],
] as [string, [string, number][], string, number][])('the best price is %s', (_, rows, text, value) => {
  const pricesList = rows.map(([label, price]) => ({ text: label, price: zloty(price), strikePrice: null }));
  const { bestPriceOption } = new Variant({ ...json, pricesList });
  expect([bestPriceOption.text, bestPriceOption.price.value]).toEqual([text, value]);
});

test.each([
  [12, 12],
  [11, null],
  [0, null],
])('of a former price of %d beside one of 11, %j is shown', (value, shown) => {
  const prices = { price: zloty(11), strikePrice: zloty(value) };
  const variant = new Variant({ ...json, ...prices, pricesList: [{ text: '', ...prices }] });
  expect([variant.strikePrice, variant.bestPriceOption.strikePrice].map((price) => price?.value ?? null)).toEqual([
    shown,
    shown,
  ]);
});
