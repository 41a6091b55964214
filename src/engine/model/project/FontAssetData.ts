import { AssetData } from './AssetData';
import type { FontFaceAssetData } from './FontFaceAssetData';

/** A font family; a face it lacks is null. */
export class FontAssetData extends AssetData {
  static className = 'FontAssetData';

  /** The family's name, by which fonts are found and replaced. */
  displayFontFamily = '';
  regular: FontFaceAssetData | null = null;
  bold: FontFaceAssetData | null = null;
  italic: FontFaceAssetData | null = null;
  boldItalic: FontFaceAssetData | null = null;
}
