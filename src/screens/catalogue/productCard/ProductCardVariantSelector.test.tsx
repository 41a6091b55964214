import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { Variant } from '@/common/offer/Variant';
import { Price } from '@/common/offer/Price';
import { renderInApp } from '../../../../tests/renderInApp';
import { ProductCardVariantSelector } from './ProductCardVariantSelector';

test.each([
  ['Choose the size', 'Choose the size'],
  [null, 'Select Variant'],
  ['', 'Select Variant'],
])('with the title %j the choice is headed "%s"', (title, heading) => {
  const variant = { id: 1, name: 'A4', price: new Price({ value: 10, currency: 'PLN' }) } as Variant;
  const choice = { variants: [variant], selectedVariant: variant, onVariantChange: () => undefined };
  renderInApp(<ProductCardVariantSelector title={title} isVariantSelectorAllowed {...choice} />);
  expect(screen.getByRole('heading').textContent).toBe(heading);
});
