import { expect, test } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { AdditionalFieldData } from '@/engine/model/product/AdditionalFieldData';
import { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import { BaseValue } from '@/engine/model/product/BaseValue';
import { ProductData } from '@/engine/model/product/ProductData';
import { ProductFamily } from '@/engine/model/product/ProductFamily';
import { ProjectData } from '@/engine/model/project/ProjectData';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { AttributeActions } from './AttributeActions';
import { AttributesUtil, type AttributeValues } from './AttributesUtil';
import { EditorActions } from './EditorActions';
import { ProjectParamsUtil } from './ProjectParamsUtil';

function params(attributeValues: AttributeValues, copies: [string, number][] = []): ProjectParamsData {
  const entry = Object.assign(new ProjectParamsData(), { attributeValues });
  entry.slideCopiesAF.push(...copies.map(([slideId, quantity]) => new SlideCopyData(slideId, quantity)));
  return entry;
}

function projectWith(...entries: ProjectParamsData[]): ProjectData {
  return Object.assign(new ProjectData(), { params: new BindArray(entries) });
}

function attribute(id: string, valueIds: string[], defaultValueId = ''): BaseAttribute {
  const values = new BindArray(valueIds.map((valueId) => Object.assign(new BaseValue(), { id: valueId })));
  return Object.assign(new BaseAttribute(), { id, defaultValueId, values });
}

function familyWith(productType: string, ...attributes: BaseAttribute[]): ProductFamily {
  return Object.assign(new ProductFamily(), { productType, attributes: new BindArray(attributes) });
}

const selection = (family: ProductFamily) => AttributesUtil.attributesToSelectedAttributeValues(family.attributes);

test.each([
  [{ paper: 'matt' }, { paper: 'matt', border: 'white' }, []],
  [{ paper: '', border: 'white' }, { paper: 'gloss', border: 'white' }, []],
  [{ border: 'none', paper: 'matt' }, { paper: 'gloss', border: 'white' }, ['border', 'paper']],
  // An inherited member is no value.
  [{ constructor: 'a' }, { paper: 'matt' }, []],
])('%o and %o differ in %o', (a, b, ids) => {
  expect(AttributesUtil.getAttributesIdsDiff(a as unknown as AttributeValues, b as AttributeValues)).toEqual(ids);
  expect(AttributesUtil.areAttributeValuesEqual(a as unknown as AttributeValues, b as AttributeValues)).toBe(
    !ids.length,
  );
});

test('an empty additional field gives way to the default', () => {
  const paper = attribute('paper', ['matt', 'gloss']);
  const field = (value: string) => Object.assign(new AdditionalFieldData(), { id: 'color', value });
  paper.values.get(0)!.additionalFields.push(field(''));
  paper.values.get(1)!.additionalFields.push(field('#fff'));
  const colorOf = (attributeId: string, valueId: string) =>
    AttributesUtil.getAttributeAdditionalFieldValueWithDefault(
      attributeId,
      valueId,
      'color',
      'none',
      familyWith('canvas', paper),
    );
  expect([colorOf('paper', 'matt'), colorOf('paper', 'gloss'), colorOf('frame', 'matt')]).toEqual([
    'none',
    '#fff',
    'none',
  ]);
});

test('a print’s slide leads to its combination and its number of copies', () => {
  const project = projectWith(
    params({ paper: 'matt' }, [
      ['a', 2],
      ['b', 3],
    ]),
    params({ paper: 'gloss' }, [['c', 1]]),
  );
  expect(ProjectParamsUtil.getParamsForSlide('c', project)).toBe(project.params.get(1));
  expect(ProjectParamsUtil.getSlideCopyForSlide('b', project)?.quantity).toBe(3);
  expect(ProjectParamsUtil.getParamsForSlide('x', project)).toBeUndefined();
  expect(ProjectParamsUtil.getQuantityOfSlideCopies(project)).toBe(6);
  expect(ProjectParamsUtil.getQuantityOfSlideCopies(null)).toBe(0);
});

test('prints are ordered with every combination, other products with the family’s selection', () => {
  const paper = attribute('paper', ['matt', 'gloss'], 'gloss');
  paper.setSelectedValue('gloss');
  const project = projectWith(params({ paper: 'matt' }, [['a', 2]]), params({ paper: 'gloss' }, [['b', 1]]));
  const ordered = (type: string) =>
    JSON.parse(JSON.stringify(ProjectParamsUtil.getSimpleProjectParamsForOrder(familyWith(type, paper), project)));

  const __type = 'SimpleProjectParamsData';
  expect(ordered('prints')).toEqual([
    { __type, attributeValues: { paper: 'matt' }, slideCopies: { a: 2 } },
    { __type, attributeValues: { paper: 'gloss' }, slideCopies: { b: 1 } },
  ]);
  expect(ordered('canvas')).toEqual([{ __type, attributeValues: { paper: 'gloss' }, slideCopies: { a: 2 } }]);
});

test('a value that was withdrawn is not selected again, yet the project is ordered with it', () => {
  const family = familyWith('canvas', attribute('paper', ['matt']), attribute('size', ['A4', 'A5']));
  const project = projectWith(params({ paper: 'silk', size: 'A5', gone: 'x' }, []));
  AttributeActions.setSelectedAttributes(project.params.get(0)!.attributeValues, { productFamily: family });
  expect(selection(family)).toEqual({ size: 'A5' });
  const ordered = () => ProjectParamsUtil.getSimpleProjectParamsForOrder(family, project)[0]!.attributeValues;
  expect(ordered()).toEqual({ paper: 'silk', size: 'A5' });

  expect(() => AttributeActions.setSelectedValue('paper', 'silk', family)).toThrow('silk is missing');
  AttributeActions.setSelectedValue('paper', 'matt', family);
  expect(ordered()).toEqual({ paper: 'matt', size: 'A5' });
});

test('the cache serves copies of equal combinations and names the missing ones in order', () => {
  const cached = params({ paper: 'matt', size: 'A4' });
  const glossy = { paper: 'gloss', size: 'A4' };
  const combinations: AttributeValues[] = [glossy, { size: 'A4', paper: 'matt' }, { paper: 'matt' }];
  const { params: found, missingAttributeValues } = ProjectParamsUtil.getCachedParamsForSelectedAttributes(
    combinations,
    [cached],
  );
  expect(found).toEqual([null, cached, null]);
  expect(found[1]).not.toBe(cached);
  expect(missingAttributeValues).toEqual([glossy, { paper: 'matt' }]);
});

test('new prints start with the product’s values, then defaults, then first values', () => {
  const family = familyWith(
    'prints',
    attribute('size', ['10x15', '13x18'], '10x15'),
    attribute('paper', ['matt', 'gloss'], 'gloss'),
    attribute('border', ['none', 'white']),
  );
  const attributeValues = { size: '13x18', paper: null, border: '', unknown: 'x' };
  const product = Object.assign(new ProductData(), { attributeValues });
  EditorActions.setupStartingAttributes(product, family);
  expect(selection(family)).toEqual({ size: '13x18', paper: 'gloss', border: 'none' });
});

const MONTHS = ['2025-01-01T00:00:00', '2025-02-01T00:00:00', '2025-03-01T00:00:00'];

function calendarFamily(useCurrentMonth: string | null): ProductFamily {
  const month = attribute('starting_month', MONTHS, MONTHS[0]);
  const id = 'useCurrentMonthInMobile';
  month.additionalFields.push(Object.assign(new AdditionalFieldData(), { id, value: useCurrentMonth }));
  return familyWith('calendar', month);
}

test.each([
  ['true', new Date(2025, 2, 31, 23, 59), MONTHS[2]],
  ['true', new Date(2026, 2, 1), MONTHS[0]],
  ['true', undefined, MONTHS[0]],
  ['false', new Date(2025, 2, 1), MONTHS[0]],
  [null, new Date(2025, 2, 1), MONTHS[0]],
])('with the current-month setting %s a calendar made on %s starts in %s', (setting, today, month) => {
  const family = calendarFamily(setting);
  EditorActions.setupStartingAttributes(new ProductData(), family, today);
  expect(selection(family)).toEqual({ starting_month: month });
});

test('a calendar without a default starting month cannot be designed', () => {
  const families = [familyWith('calendar'), familyWith('calendar', attribute('starting_month', MONTHS))];
  for (const family of families) {
    expect(() => EditorActions.setupStartingAttributes(new ProductData(), family)).toThrow('PROJECT_BAD_CONFIGURATION');
  }
});
