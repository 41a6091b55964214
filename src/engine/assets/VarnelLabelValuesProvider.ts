import type { BindArray } from '@/engine/base/BindArray';
import { SG } from '@/engine/base/SG';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import { AssetFontSettings } from '@/engine/constants/AssetFontSettings';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { SM } from '@/engine/settings/SM';

export type Labels = VarnelLabelData | readonly VarnelLabelData[] | BindArray<VarnelLabelData>;

/** Values to offer. When they are the defaults, the text takes any other valid value as well. */
export interface AvailableValues<T> {
  values: readonly T[];
  areDefaults: boolean;
}

export type VarnelLabelInitialSettings = Pick<
  VarnelLabelData,
  'font' | 'fontSize' | 'color' | 'bold' | 'italic' | 'underline' | 'height' | 'text'
>;

/** How a new text looks and which values it may take. No text is restricted, so the labels given don't matter. */
export class VarnelLabelValuesProvider {
  static getDefaultVarnelLabelInitialSettings({ contentRectMM }: WorkspacePageData): VarnelLabelInitialSettings {
    if (!contentRectMM) throw new Error('Content rect is not available');
    const family = AssetFontSettings.defaultFontFamily;
    const font = SM.assets.getFontByFontFamily(family) ?? SM.assets.font.get(0);
    const shorterSide = Math.min(contentRectMM.width, contentRectMM.height);
    return {
      font: font?.displayFontFamily ?? family,
      fontSize: shorterSide / VarnelSettingsConsts.VARNEL_LABEL_INITIAL_FONT_SIZE_SCALE,
      color: VarnelSettingsConsts.VARNEL_LABEL_INITIAL_COLOR,
      bold: false,
      italic: false,
      underline: false,
      height: VarnelSettingsConsts.VARNEL_LABEL_INITIAL_HEIGHT,
      text: '',
    };
  }

  static getAvailableFontSizes(_labels?: Labels): AvailableValues<number> {
    return { values: VarnelSettingsConsts.DEFAULT_FONT_SIZES, areDefaults: true };
  }

  static getAvailableFontColors(_labels?: Labels): AvailableValues<string> {
    return { values: VarnelSettingsConsts.DEFAULT_FONT_COLORS, areDefaults: true };
  }

  static getAvailableFonts(_labels?: Labels): AvailableValues<string> {
    return { values: VarnelLabelValuesProvider.getDefaultFonts(), areDefaults: true };
  }

  /** Family names, in the order of their character codes. */
  static getDefaultFonts(): string[] {
    const ids = new Set(SG.assets?.listAllAssets(AssetCategory.FONT));
    return Array.from(ids, (id) => SM.assets.getFontById(id)?.displayFontFamily ?? '').sort();
  }
}
