import { Env } from '@/services/config/Env';

export const AssetCategory = { BACKGROUND: 'background', CLIPART: 'clipart' } as const;

export type AssetCategory = (typeof AssetCategory)[keyof typeof AssetCategory];

interface ThumbSize {
  readonly width: number;
  readonly height: number;
}

interface ThumbSizes {
  readonly largestThumbSize: ThumbSize | undefined;
  readonly smallestThumbSize: ThumbSize | undefined;
}

const none: ThumbSize = { width: 0, height: 0 };

/** Addresses of the small pictures that the storage server makes of assets. */
export const AssetsUtil = {
  /** The asset is an id, of cliparts its address. */
  getBestThumbUrl(
    category: AssetCategory,
    asset: string,
    { largestThumbSize = none, smallestThumbSize = none }: ThumbSizes,
    preferLargest = false,
  ): string {
    return category === AssetCategory.CLIPART
      ? AssetsUtil.getClipartThumbUrl(asset, preferLargest ? largestThumbSize : smallestThumbSize)
      : AssetsUtil.getDefaultThumbUrl(asset, `${Env.STORAGE_URL}/media/`, largestThumbSize);
  },

  /** The server names these after the width alone. */
  getDefaultThumbUrl: (assetId: string, base: string, { width }: ThumbSize): string =>
    `${base}asset/${assetId}_thumb_${width}x${width}`,

  getClipartThumbUrl: (url: string, { width, height }: ThumbSize): string => `${url}_thumb_${width}x${height}`,
};
