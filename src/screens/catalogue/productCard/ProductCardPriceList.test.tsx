import { expect, test } from 'vitest';
import { VariantPrice } from '@/common/offer/VariantPrice';
import { renderInApp } from '../../../../tests/renderInApp';
import { ProductCardPriceList } from './ProductCardPriceList';

const price = (value: number) => ({ value, currency: 'PLN' });

test.each([
  ['nothing', [], []],
  ['two cells without discounts', [['1-9 szt. szt.', 10, null]], [['1-9  szt.', '10,00 zł']]],
  [
    'a third cell in every row when one is discounted',
    [
      ['a', 10, null],
      ['b', 5, 10],
    ],
    [
      ['a', '10,00 zł', ''],
      ['b', '5,00 zł', '-50%'],
    ],
  ],
] as [string, [string, number, number | null][], string[][]][])('a price list shows %s', (_, rows, cells) => {
  const priceList = rows.map(
    ([text, value, old]) => new VariantPrice({ text, price: price(value), strikePrice: old ? price(old) : null }),
  );
  const { container } = renderInApp(<ProductCardPriceList priceList={priceList} isSelected={false} />);
  const texts = [...container.querySelectorAll('[dir=auto]')].map((element) => element.textContent ?? '');
  expect(texts).toEqual(cells.length ? ['Price List', ...cells.flat()] : []);
});
