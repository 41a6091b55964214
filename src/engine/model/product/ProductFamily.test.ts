import { expect, test } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { AdditionalFieldData } from './AdditionalFieldData';
import { BaseAttribute } from './BaseAttribute';
import { BaseValue } from './BaseValue';
import { BlankStepData } from './BlankStepData';
import { EditorTypeUtil } from './EditorTypeUtil';
import { PrintsEditorStepData } from './PrintsEditorStepData';
import { ProductData } from './ProductData';
import { ProductFamily } from './ProductFamily';
import { SelectorTiledListBigStepComponentData } from './SelectorTiledListBigStepComponentData';
import type { StepData } from './StepData';

function value(id: string): BaseValue {
  return Object.assign(new BaseValue(), { id });
}

function attribute(id: string, valueIds: string[], defaultValueId = ''): BaseAttribute {
  return Object.assign(new BaseAttribute(), { id, defaultValueId, values: new BindArray(valueIds.map(value)) });
}

function familyWith(...attributes: BaseAttribute[]): ProductFamily {
  return Object.assign(new ProductFamily(), { attributes: new BindArray(attributes) });
}

test('only one of the attribute’s values can be selected, and a refused one changes nothing', () => {
  const paper = attribute('paper', ['matt', 'gloss'], 'gloss');
  expect(paper.getSelectedValue()).toBeUndefined();
  expect(paper.getSelectedOrDefaultValue()?.id).toBe('gloss');

  paper.setSelectedValue('matt');
  expect(() => paper.setSelectedValue('silk')).toThrow('BaseValue with id:silk is missing in paper attribute');
  expect(paper.getSelectedOrDefaultValue()?.id).toBe('matt');

  paper.setSelectedValue('');
  expect(paper.selectedValueId).toBe('');
});

test('a default that names no value is no value', () => {
  expect(attribute('paper', ['matt'], 'silk').getSelectedOrDefaultValue()).toBeUndefined();
});

test('the family’s defaults leave out attributes without one', () => {
  const family = familyWith(attribute('paper', ['matt'], 'matt'), attribute('border', ['none']));
  expect(family.getDefaultAttributes()).toEqual({ paper: 'matt' });
});

test('the selection is not part of the stored family', () => {
  const family = familyWith(attribute('paper', ['matt'], 'matt'));
  family.getAttribute('paper')!.setSelectedValue('matt');
  const stored = JSON.stringify(family);

  const read = BindUtil.deserialize<ProductFamily>(stored);
  expect(read.getSelectedAttributeValueById('paper')).toBeUndefined();
  expect(JSON.stringify(read)).toBe(stored);
});

test('a product answers the value of a field, an attribute the field itself', () => {
  const field = Object.assign(new AdditionalFieldData(), { id: 'mobile_smart', value: 'true' });
  const product = new ProductData();
  product.additionalFields.push(field);
  const paper = attribute('paper', []);
  paper.additionalFields.push(field);

  expect(product.getAdditionalFieldById('mobile_smart')).toBe('true');
  expect(product.getAdditionalFieldById('other')).toBeUndefined();
  expect(paper.getAdditionalFieldById('mobile_smart')).toBe(field);
});

test('themed prints are prints with an attribute that decides the theme', () => {
  const design = attribute('design', []);
  const prints = Object.assign(familyWith(design), { productType: 'prints' });
  expect([EditorTypeUtil.isPrints(null), EditorTypeUtil.isPrints(prints)]).toEqual([false, true]);
  expect(EditorTypeUtil.isThemedPrints(prints)).toBe(false);

  design.alters.theme = true;
  expect(EditorTypeUtil.isThemedPrints(prints)).toBe(true);
  expect(EditorTypeUtil.isThemedPrints(familyWith(design))).toBe(false);
});

[BlankStepData, PrintsEditorStepData, SelectorTiledListBigStepComponentData].forEach((dataClass) =>
  ClassRegistry.registerClass(dataClass),
);

test.each([
  ['PrintsEditorStepData', undefined, true],
  ['PrintsEditorStepData', null, true],
  ['PrintsEditorStepData', false, false],
  ['BlankStepData', undefined, false],
  ['BlankStepData', true, true],
])('a %s stored with the leaving notice %s gives notice: %s', (type, showInfoAboutLeavingProject, expected) => {
  const step = BindUtil.initDeserializedObject<StepData>({ __type: type, showInfoAboutLeavingProject });
  expect(step.showInfoAboutLeavingProject).toBe(expected);
});

test('how a step and its components are shown comes from their class, whatever the document says', () => {
  const stored = {
    __type: 'BlankStepData',
    type: 'editor',
    viewClassName: 'AdvancedEditorView',
    components: [
      { __type: SelectorTiledListBigStepComponentData.className, id: 'old', numberOfColumns: 1, viewClassName: 'x' },
    ],
  };
  const [first, second] = [stored, stored].map((step) => BindUtil.initDeserializedObject<BlankStepData>(step));

  expect(first).toMatchObject({ type: 'blank', viewClassName: 'BlankStepView' });
  const selector = first!.components.get(0)!;
  expect(selector).toMatchObject({ viewClassName: 'SelectorTiledListBigView', numberOfColumns: 4, size: 'big' });
  expect(selector.id).not.toBe('old');
  expect(selector.id).not.toBe(second!.components.get(0)!.id);
});
