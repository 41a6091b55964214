import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { SM } from './SM';
import { VarnelSettingsValidator } from './VarnelSettingsValidator';

type Family = ProductFamily | null | undefined;
type Params = Readonly<Record<string, unknown>>;

/** The names under which the back end knows settings, where they differ. Stores use the settings' own names. */
const SETTING_NAMES = new Map([
  ['smartCrop', 'enableSmartCropInContentImage'],
  ['autoScrollMargin', 'scrollToTopMargin'],
  ['showNativeMobileAppLinks', 'showNativeMobileAppLinksInAdvancedEditor'],
  ['projectThumbSize', 'rasterizedProjectThumbSizePx'],
]);

/** Applies a product's overrides of the engine's settings. They stay in force until the settings are replaced. */
export class VarnelSettingsUtil {
  static readonly STORE_OVERRIDES_KEY = 'storeOverrides';

  /** The store's own values win. */
  static applyExtraParamsToVarnelSettings(family: Family, storeName: string): void {
    VarnelSettingsUtil.applyCommonExtraParamsToVarnelSettingsForAllStores(family);
    VarnelSettingsUtil.overrideExtraParamsInVarnelSettingsForCurrentStore(family, storeName);
  }

  static applyCommonExtraParamsToVarnelSettingsForAllStores(family: Family): void {
    for (const [key, value] of Object.entries(extraParamsOf(family))) {
      if (key === VarnelSettingsUtil.STORE_OVERRIDES_KEY) continue;
      VarnelSettingsUtil.setExtraParamToVarnelSettings(SETTING_NAMES.get(key) ?? key, value);
    }
  }

  static overrideExtraParamsInVarnelSettingsForCurrentStore(family: Family, storeName: string): void {
    if (!storeName) return;
    const overrides = ownRecord(extraParamsOf(family), VarnelSettingsUtil.STORE_OVERRIDES_KEY);
    for (const [name, value] of Object.entries(ownRecord(overrides, storeName))) {
      VarnelSettingsUtil.setExtraParamToVarnelSettings(name, value);
    }
  }

  static setExtraParamToVarnelSettings(settingName: string, value: unknown): void {
    const settings = SM.settings as unknown as Record<string, unknown>;
    if (!Object.hasOwn(settings, settingName) || settings[settingName] === undefined) return;
    if (VarnelSettingsValidator.canChangePropertyFromExtraParams(settingName)) settings[settingName] = value;
  }
}

function extraParamsOf(family: Family): Params {
  return family?.module?.extraParams ?? {};
}

/** The record that a key holds; an empty one where the key is missing or inherited. */
function ownRecord(params: Params, key: string): Params {
  const value = Object.hasOwn(params, key) ? params[key] : null;
  return typeof value === 'object' && value !== null ? (value as Params) : {};
}
