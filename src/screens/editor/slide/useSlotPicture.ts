import type { RectRecord } from '@/common/Rect';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { useStores } from '@/stores/useStores';
import { AssetCategory, AssetsUtil } from './AssetsUtil';

export interface SlotPicture {
  readonly uri: string;
  /** Width divided by height, where it is known. */
  readonly ratio?: number;
  /** In fractions of the picture. */
  readonly importantBoundingBoxes: readonly RectRecord[];
}

/** What a slot shows: a photo of the device, or one that belongs to the theme. Undefined for an empty one. */
export function useSlotPicture({ photo, source, hasThemePhoto }: ImageSlot): SlotPicture | undefined {
  const { productFamily } = useStores().editorStore;
  if (photo) return photo;
  if (!source || !hasThemePhoto || !productFamily) return undefined;
  return {
    uri: AssetsUtil.getBestThumbUrl(AssetCategory.BACKGROUND, source.id, productFamily),
    importantBoundingBoxes: [],
  };
}
