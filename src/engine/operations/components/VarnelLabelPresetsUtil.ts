import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { SM } from '@/engine/settings/SM';

/** A saved look for texts. */
export type FontPreset = Pick<VarnelLabelData, 'font' | 'fontSize' | 'color' | 'bold' | 'italic' | 'underline'>;

export class VarnelLabelPresetsUtil {
  static isDefaultFontPresetSet(): boolean {
    return VarnelLabelPresetsUtil.getDefaultFontPreset() !== null;
  }

  /** The look that new texts of the project start with. */
  static getDefaultFontPreset(): FontPreset | null {
    return (SM.projectSettings.defaultFontPreset as FontPreset | null | undefined) ?? null;
  }
}
