/*
 * Judges single values against what the provider lists for a text. When that list is merely the
 * default one, colours and sizes are free within their general limits; otherwise the value must be
 * in the list.
 */
import { VarnelLabelValuesProvider } from '@/engine/assets/VarnelLabelValuesProvider';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { UnitsUtil, type IColorResult } from '@/engine/base/UnitsUtil';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';

/** Which values a text can take, whatever its page allows. */
export class VarnelLabelValidator {
  static isFontValid(label: VarnelLabelData, font: string): boolean {
    const { values, areDefaults } = VarnelLabelValuesProvider.getAvailableFonts(label);
    // A font from a text's own list must also be among the default fonts.
    return values.includes(font) && (areDefaults || VarnelLabelValuesProvider.getDefaultFonts().includes(font));
  }

  static isFontColorValid(label: VarnelLabelData, { hex }: IColorResult): boolean {
    const { values, areDefaults } = VarnelLabelValuesProvider.getAvailableFontColors(label);
    // The texts are compared exactly, so upper and lower case matter.
    return UnitsUtil.isColorHex(hex) && (areDefaults || values.includes(hex));
  }

  static isFontOpacityValid({ rgb }: IColorResult): boolean {
    // Both ends count: 0 and 1 are valid.
    return NumberUtil.isValidNumber(rgb.a) && NumberUtil.isBetween(rgb.a, 0, 1, { closedInterval: true });
  }

  static isFontSizeValid(label: VarnelLabelData, size: number): boolean {
    const { values, areDefaults } = VarnelLabelValuesProvider.getAvailableFontSizes(label);
    // Being listed doesn't help a size that is out of range.
    return VarnelLabelValidator.isFontSizeInValidRange(size) && (areDefaults || values.includes(size));
  }

  static isFontSizeInValidRange(size: number): boolean {
    const { VARNEL_LABEL_MINIMUM_FONT_SIZE: min, VARNEL_LABEL_MAXIMUM_FONT_SIZE: max } = VarnelSettingsConsts;
    return NumberUtil.isValidNumber(size) && NumberUtil.isBetween(size, min, max, { closedInterval: true });
  }
}
