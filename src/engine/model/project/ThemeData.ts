import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import { AssetTagData } from './AssetTagData';
import { WorkspaceData } from './WorkspaceData';

/** A design that a project can take: its presentation document and the tags of the assets that go with it. */
export class ThemeData extends AFDataObject {
  static className = 'ThemeData';
  static recordClasses = {
    designWorkspace: WorkspaceData,
    backgroundTags: AssetTagData,
    clipartTags: AssetTagData,
    fontTags: AssetTagData,
    frameTags: AssetTagData,
    maskTags: AssetTagData,
    layoutTags: AssetTagData,
    themePhotoTags: AssetTagData,
  };

  id = '';
  name = '';
  /** Address of the theme's presentation document. */
  jsonUrl = '';
  /** The page sizes the theme was drawn for; its content is rescaled from them. */
  designWorkspace: WorkspaceData | null = null;
  backgroundTags = new BindArray<AssetTagData>();
  clipartTags = new BindArray<AssetTagData>();
  fontTags = new BindArray<AssetTagData>();
  frameTags = new BindArray<AssetTagData>();
  maskTags = new BindArray<AssetTagData>();
  layoutTags = new BindArray<AssetTagData>();
  themePhotoTags = new BindArray<AssetTagData>();

  getTags(category: AssetCategory): BindArray<AssetTagData> {
    switch (category) {
      case AssetCategory.BACKGROUND:
        return this.backgroundTags;
      case AssetCategory.CLIPART:
        return this.clipartTags;
      case AssetCategory.FONT:
        return this.fontTags;
      case AssetCategory.FRAME:
        return this.frameTags;
      case AssetCategory.MASK:
        return this.maskTags;
      case AssetCategory.LAYOUT:
        return this.layoutTags;
      case AssetCategory.THEME_PHOTO:
        return this.themePhotoTags;
      default:
        throw new Error(`ThemeData.getTags - this category of assets doesn't exist, category: ${category}`);
    }
  }
}
