import { AssetCategory } from '@/engine/constants/AssetCategory';
import type { AssetData } from '@/engine/model/project/AssetData';
import { SM } from '@/engine/settings/SM';

/** The catalogue as the screens ask it. */
export class YolAssets {
  static getAssetById(category: AssetCategory, id: string): AssetData | undefined {
    switch (category) {
      case AssetCategory.BACKGROUND:
        return SM.assets.getBackgroundById(id);
      case AssetCategory.CLIPART:
        return SM.assets.getClipartById(id);
      case AssetCategory.FONT:
        return SM.assets.getFontById(id);
      default:
        throw new Error('Not implemented');
    }
  }
}
