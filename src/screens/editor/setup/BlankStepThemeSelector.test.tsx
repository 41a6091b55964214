/*
 * Checks which card is ticked when the theme step opens, and that the same value ends up in the
 * product family. A real family document, family and attributes controller stand behind the
 * component, so that its effect writes to the very document that is serialized at the end. Each
 * row gives the selected value, the default, whether the step restricts its values, and the
 * expected id.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Attributes } from '@/editor/controllers/Attributes';
import { ProductFamily } from '@/editor/project/ProductFamily';
import type { TemplatedStepComponent } from '@/editor/project/TemplatedStepComponent';
import { BindArray } from '@/engine/base/BindArray';
import { AdditionalFieldData } from '@/engine/model/product/AdditionalFieldData';
import { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import { BaseValue } from '@/engine/model/product/BaseValue';
import { ProductFamily as FamilyDocument } from '@/engine/model/product/ProductFamily';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { BlankStepThemeSelector } from './BlankStepThemeSelector';

/** Cotton is for other products. */
function createPaper(selectedValueId: string, defaultValueId: string): BaseAttribute {
  const values = ['cotton', 'smooth', 'recycled'].map((id) => Object.assign(new BaseValue(), { id, displayName: id }));
  // The product under test is 801, which this list does not name, so a restricted step drops
  // cotton. The other two values have no such field and suit any product.
  const isFor = Object.assign(new AdditionalFieldData(), { id: 'availableProductID', value: '802, 803' });
  values[0]!.additionalFields.push(isFor);
  return Object.assign(new BaseAttribute(), {
    id: 'paper',
    values: new BindArray(values),
    selectedValueId,
    defaultValueId,
  });
}

// With cotton dropped, the default comes first: recycled in the first row. In the second the
// default is cotton too, so the first value left, smooth, is taken. Recycled in the fourth row is
// on offer and stays, whatever the default.
test.each([
  ['cotton', 'recycled', true, 'recycled'],
  ['cotton', 'cotton', true, 'smooth'],
  ['cotton', '', true, 'smooth'],
  ['recycled', 'smooth', true, 'recycled'],
  ['', 'smooth', true, ''],
  // This step offers all.
  ['cotton', 'smooth', false, 'cotton'],
])('with "%s" selected and "%s" as the default, only for the product: %s, it opens with "%s"', (...row) => {
  const [selected, usual, restrictAttributeOptionsToAvailableProductID, expected] = row;
  const document = new FamilyDocument();
  document.attributes.push(createPaper(selected, usual));
  const productFamily = new ProductFamily(document);
  const attributes = new Attributes({ productFamily } as never);
  const editorStore = { productFamily, attributes, product: { id: '801' } };
  const component = { attributeId: 'paper', props: { restrictAttributeOptionsToAvailableProductID } };
  renderInApp(
    <RootStoreProvider value={{ editorStore } as never}>
      <BlankStepThemeSelector templatedComponent={component as TemplatedStepComponent} />
    </RootStoreProvider>,
  );
  const marked = screen.getAllByRole('radio').filter((card) => card.getAttribute('aria-checked') === 'true');
  // The tick alone would not prove that anything was stored: the card is drawn from the substitute
  // even before the effect has run. Hence the second look, at the serialized family.
  expect(marked.map((card) => card.getAttribute('aria-label')).join()).toBe(expected);
  // What "Continue" sends.
  expect(productFamily.toServerJSON().getAttribute('paper')?.selectedValueId).toBe(expected);
});
