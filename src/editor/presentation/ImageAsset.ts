import { notBuilt } from '@/editor/util/notBuilt';
import type { SizeLike } from '@/engine/base/geometryTypes';
import type { ImageAssetData } from '@/engine/model/project/ImageAssetData';

/** A background or a clipart. */
export class ImageAsset {
  readonly id: string = '';
  readonly tags: readonly string[] = [];
  readonly url: string = '';
  /** In pixels. */
  readonly originalImageSize: Readonly<SizeLike> | null = null;
  readonly mimetype: string = '';

  constructor(_originalJson: ImageAssetData) {}

  get isSVG(): boolean {
    return notBuilt();
  }

  toServerJSON(): ImageAssetData {
    return notBuilt();
  }
}
