import { afterEach, expect, test, vi } from 'vitest';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { ProductFamily } from '@/engine/model/product/ProductFamily';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { cacheProjectParams } from './cacheProjectParams';
import { SM } from './SM';
import { VarnelSettings } from './VarnelSettings';
import { VarnelSettingsUtil } from './VarnelSettingsUtil';
import { VarnelSettingsValidator } from './VarnelSettingsValidator';

afterEach(() => {
  SM.settings = new VarnelSettings();
  SM.cachedParams.clear();
});

/** The settings that the parameters have changed. */
function changesOf(extraParams: Record<string, unknown>, store = 'PL'): Record<string, unknown> {
  const family = new ProductFamily();
  family.module.extraParams = extraParams;
  VarnelSettingsUtil.applyExtraParamsToVarnelSettings(family, store);
  const defaults = new VarnelSettings() as unknown as Record<string, unknown>;
  const isSimple = (value: unknown) => typeof value !== 'object' && typeof value !== 'function';
  const changed = Object.entries(SM.settings).filter(([name, value]) => isSimple(value) && value !== defaults[name]);
  return Object.fromEntries(changed);
}

test.each([
  ['a common name stands for its setting', { smartCrop: false }, { enableSmartCropInContentImage: false }],
  ['settings whose default is false, 0 or empty change, too', { autoScrollMargin: 8 }, { scrollToTopMargin: 8 }],
  ['a store knows the settings by their own names only', { storeOverrides: { PL: { smartCrop: false } } }, {}],
  [
    "the store's value wins",
    { scrollToTopMargin: 1, storeOverrides: { PL: { scrollToTopMargin: 2 }, DE: { scrollToTopMargin: 3 } } },
    { scrollToTopMargin: 2 },
  ],
  ['unknown names change nothing', { toString: 1, constructor: 2, nothing: 3 }, {}],
])('%s', (_rule, extraParams, changes) => {
  expect(changesOf(extraParams)).toEqual(changes);
  expect(VarnelSettingsValidator.configurablePropertyFromExtraParams.size).toBe(13);
});

test('a store cannot be named after what every record inherits', () => {
  expect(changesOf({ storeOverrides: {} }, 'constructor')).toEqual({});
  expect(changesOf({ storeOverrides: { '': { scrollToTopMargin: 2 } } }, '')).toEqual({});
});

test('a setting that is not open to products keeps its value, and the attempt is reported', () => {
  const report = vi.spyOn(YolEditorEventLogger, 'handleEvent');
  expect(changesOf({ slideZoomWhileInEditBackgroundMode: 1 })).toEqual({});
  expect(report).toHaveBeenCalledWith({
    event: "An unauthorized attempt to override the editor's property slideZoomWhileInEditBackgroundMode",
    level: 'warning',
    trackAsError: true,
  });
});

test('what a project does to its combinations never reaches the cache', () => {
  const held = new ProjectParamsData();
  const fetched = [Object.assign(new ProjectParamsData(), { attributeValues: { size: 'a4' } })];
  const places = [held, null, null];
  cacheProjectParams(places, fetched, '12');
  expect(places).toEqual([held, expect.objectContaining({ attributeValues: { size: 'a4' } }), null]);
  expect(fetched).toEqual([]);

  places[1]!.slideCopiesAF.push(new SlideCopyData('s1', 5));
  expect(SM.cachedParams.map((params) => params.slideCopiesAF.length)).toEqual([0]);
});
