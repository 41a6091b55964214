import { BindArray } from '@/engine/base/BindArray';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { VarnelLabelFontWeight } from '@/engine/constants/VarnelLabelFontWeight';
import { VarnelLabelSlant } from '@/engine/constants/VarnelLabelSlant';
import { VarnelLabelStretch } from '@/engine/constants/VarnelLabelStretch';
import { FontAssetData } from '@/engine/model/project/FontAssetData';
import { FontFaceAssetData } from '@/engine/model/project/FontFaceAssetData';
import { SM } from '@/engine/settings/SM';
import { Config, type FontFamilyFiles } from './Config';

/** Turns the fonts that the app brings into assets. */
export class MobileAssetsUtil {
  static listAppFonts(): void {
    for (const family of Config.supportedFontFamilies) {
      const font = MobileAssetsUtil.createFontAssetData(family);
      if (font) SM.assets.font.push(font);
    }
  }

  /** Nothing for a family without a single face. */
  static createFontAssetData(family: FontFamilyFiles): FontAssetData | undefined {
    const { familyName } = family;
    const { NORMAL, BOLD } = VarnelLabelFontWeight;
    const face = (fileName: string | undefined, weight: VarnelLabelFontWeight, slant: VarnelLabelSlant) =>
      fileName ? new FontFaceAssetData(familyName, fileName, weight, slant, VarnelLabelStretch.NORMAL) : null;

    const font = new FontAssetData();
    font.regular = face(family.regularFontFileName, NORMAL, VarnelLabelSlant.NORMAL);
    font.bold = face(family.boldFontFileName, BOLD, VarnelLabelSlant.NORMAL);
    font.italic = face(family.italicFontFileName, NORMAL, VarnelLabelSlant.ITALIC);
    font.boldItalic = face(family.boldItalicFontFileName, BOLD, VarnelLabelSlant.ITALIC);
    if (!font.regular && !font.bold && !font.italic && !font.boldItalic) return undefined;

    font.id = ObjectUtil.generateId();
    font.displayFontFamily = familyName;
    font.tags = new BindArray(['default']);
    return font;
  }
}
