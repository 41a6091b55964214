import { AssetCategory } from '@/engine/constants/AssetCategory';

export const AssetCategoryList = {
  /** The categories whose use a presentation can be asked about. */
  allCategoriesWithAssetsUse: [
    AssetCategory.BACKGROUND,
    AssetCategory.CLIPART,
    AssetCategory.FRAME,
    AssetCategory.MASK,
    AssetCategory.THEME_PHOTO,
  ],
} as const;
