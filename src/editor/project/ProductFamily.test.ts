/*
 * Checks how a product family reads server data and writes it back. The test documents come from
 * readFamily, which builds one family with two attributes and lets a test add or override
 * top-level fields. The classes have to be registered first, because the family sorts its steps
 * with instanceof.
 */
import { beforeAll, expect, test } from 'vitest';
import { BindUtil } from '@/engine/base/BindUtil';
import type * as Engine from '@/editor/kinds/Engine';
import { RegisterClasses } from '@/engine/registration/RegisterClasses';
import { ProductFamily } from './ProductFamily';

beforeAll(() => RegisterClasses.register());

const readFamily = (fields: object = {}) =>
  BindUtil.initDeserializedObject<Engine.ProductFamily>({
    __type: 'ProductFamily',
    id: '12',
    attributes: [
      {
        __type: 'BaseAttribute',
        id: 'paper',
        values: [
          { __type: 'BaseValue', id: 'matt' },
          { __type: 'BaseValue', id: 'gloss' },
        ],
      },
      { __type: 'BaseAttribute', id: 'format' },
    ],
    ...fields,
  });

test('steps that the app knows are kept, and of them the components that it can show', () => {
  const components = [
    { __type: 'SelectorTiledListMediumStepComponentData', attributeId: 'paper' },
    { __type: 'SelectorTiledListBigStepComponentData' },
    { __type: 'TemplatedStepComponentData', templateName: 'months', placementHook: 'aboveStep' },
  ];
  const steps = [{ __type: 'PrintsEditorStepData' }, { __type: 'StepData' }, { __type: 'BlankStepData', components }];
  // The plain StepData is neither an editor nor a blank step and drops out, so blank index 0 is
  // the third step of the input.
  const family = new ProductFamily(readFamily({ module: { __type: 'ModuleData', steps } }));

  expect(family.stepsConfiguration.map(({ stepType }) => stepType)).toEqual(['editor', 'blank']);
  expect([family.isBuyingPathAvailable, family.getBlankStepByIndex(1)]).toEqual([true, undefined]);
  expect(family.getBlankStepByIndex(0)?.stepComponents).toMatchObject([
    { attributeId: 'paper', placementHook: 'default', name: '', size: 'medium' },
    { templateName: 'months', placementHook: 'aboveStep' },
  ]);
});

test('a selection goes into the document, and what was selected at first is still known', () => {
  const document = readFamily();
  const family = new ProductFamily(document);
  // The answer follows the family's order, not that of the ids asked for, so paper comes first.
  const [paper] = family.getAttributesByIds(['format', 'paper']);
  paper!.selectedValueId = 'gloss';
  expect(family.toServerJSON()).toBe(document);
  expect(document.getSelectedAttributeValueById('paper')?.id).toBe('gloss');
  // Reading again builds new attributes: the old one keeps its empty initial value, and the new
  // one starts from gloss.
  family.updateFromJSON(document);
  expect([paper!.initialValueId, family.attributes[0]?.initialValueId]).toEqual(['', 'gloss']);
});

test('of pictures with the same area the later size counts', () => {
  const sizes = [
    [100, 50],
    [50, 100],
    [200, 200],
  ].map(([width, height]) => ({ width, height }));
  const family = new ProductFamily(readFamily({ thumbs: sizes }));
  // The areas are 5000, 5000 and 40000. The tie goes to the second size, and the third is the
  // largest.
  expect([family.smallestThumbSize, family.largestThumbSize]).toEqual([sizes[1], sizes[2]]);
  expect(new ProductFamily(readFamily()).smallestThumbSize).toBeUndefined();
});

// 0, null and undefined all give 1, while 2 stays 2.
test.each([0, null, undefined, 2])('%j pages a slide count as at least one', (pagesPerSlide) => {
  expect(new ProductFamily(readFamily({ pagesPerSlide })).pagesPerSlide).toBe(pagesPerSlide || 1);
});

test('photo limits that the back end leaves out are the usual ones', () => {
  // A limit of 0 counts as left out and becomes 65, and the given 100 is kept.
  const { photoLimitations } = new ProductFamily(readFamily({ photoMaxSizeMpix: 100, photoMaxSizeMB: 0 }));
  expect(photoLimitations).toEqual({ photoMaxSizeMpix: 100, photoMaxSizeMB: 65, photoLongEdgeMax: 16500 });
});
