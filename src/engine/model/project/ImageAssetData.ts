import type { AFSize } from '@/engine/base/AFSize';
import { AssetData } from './AssetData';

/** A background, clipart, mask or theme photo. */
export class ImageAssetData extends AssetData {
  static className = 'ImageAssetData';

  /** In pixels. */
  originalImageSize: AFSize | null = null;
  mimetype = '';
}
