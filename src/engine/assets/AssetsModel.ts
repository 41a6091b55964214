import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import type { LayoutAssetData } from '@/engine/model/document/LayoutAssetData';
import type { AssetData } from '@/engine/model/project/AssetData';
import type { FontAssetData } from '@/engine/model/project/FontAssetData';
import type { FrameAssetData } from '@/engine/model/project/FrameAssetData';
import type { ImageAssetData } from '@/engine/model/project/ImageAssetData';

/** The design assets that the open project may use. */
export class AssetsModel extends AFDataObject {
  static className = 'AssetsModel';

  background = new BindArray<ImageAssetData>();
  clipart = new BindArray<ImageAssetData>();
  font = new BindArray<FontAssetData>();
  frame = new BindArray<FrameAssetData>();
  mask = new BindArray<ImageAssetData>();
  layout = new BindArray<LayoutAssetData>();
  themePhoto = new BindArray<ImageAssetData>();

  getAllAssetsList(category: AssetCategory): BindArray<AssetData> {
    switch (category) {
      case AssetCategory.BACKGROUND:
        return this.background;
      case AssetCategory.CLIPART:
        return this.clipart;
      case AssetCategory.FONT:
        return this.font;
      case AssetCategory.FRAME:
        return this.frame;
      case AssetCategory.MASK:
        return this.mask;
      case AssetCategory.LAYOUT:
        return this.layout;
      case AssetCategory.THEME_PHOTO:
        return this.themePhoto;
      default:
        throw new Error(
          `AssetsModel.getAllAssetsList - this category of assets doesn't exist, category: ${String(category)}`,
        );
    }
  }

  getLayoutById(id: string): LayoutAssetData | undefined {
    return this.layout.findWhere({ id });
  }

  getClipartById(id: string): ImageAssetData | undefined {
    return this.clipart.findWhere({ id });
  }

  getBackgroundById(id: string): ImageAssetData | undefined {
    return this.background.findWhere({ id });
  }

  getFrameById(id: string): FrameAssetData | undefined {
    return this.frame.findWhere({ id });
  }

  getFontById(id: string): FontAssetData | undefined {
    return this.font.findWhere({ id });
  }

  /** By the name that texts store. */
  getFontByFontFamily(displayFontFamily: string): FontAssetData | undefined {
    return this.font.findWhere({ displayFontFamily });
  }

  removeFontByFontFamily(displayFontFamily: string): void {
    this.font.removeWhere({ displayFontFamily });
  }

  removeAssetByIdAndCategory(id: string, category: AssetCategory): void {
    this.getAllAssetsList(category).removeWhere({ id });
  }
}
