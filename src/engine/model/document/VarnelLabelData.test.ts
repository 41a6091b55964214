import { afterEach, expect, test } from 'vitest';
import { BindUtil } from '@/engine/base/BindUtil';
import { VarnelLabelData } from './VarnelLabelData';
import { YolVarnelLabelModifier } from './YolVarnelLabelModifier';

afterEach(() => YolVarnelLabelModifier.clean());

test.each([
  ['41', 45],
  ['75', 30],
  ['014', -1],
  ['constructor', -1],
])('a label of the family %s takes at most %i characters', (family, limit) => {
  YolVarnelLabelModifier.registerData(family);
  expect(new VarnelLabelData().maxCharacters).toBe(limit);
});

test('a label keeps the limit of the family that was open when it was built', () => {
  const early = new VarnelLabelData();
  const stored = JSON.stringify(early);
  YolVarnelLabelModifier.registerData('14');
  VarnelLabelData.__initAfterDeserialization(early);
  expect(early.maxCharacters).toBe(-1);
  expect(BindUtil.deserialize<VarnelLabelData>(stored).maxCharacters).toBe(30);
});
