/*
 * Exposes an image asset's document as read-only fields and tells vector images from others by
 * their MIME type. The fields cannot be edited, so toServerJSON hands back the very document that
 * the constructor got.
 */
import { MIMEType } from '@/editor/kinds/MIMEType';
import type { SizeLike } from '@/engine/base/geometryTypes';
import type { ImageAssetData } from '@/engine/model/project/ImageAssetData';

/** A background or a clipart. */
export class ImageAsset {
  readonly id: string;
  readonly tags: readonly string[];
  readonly url: string;
  /** In pixels. */
  readonly originalImageSize: Readonly<SizeLike> | null;
  readonly mimetype: string;

  constructor(private readonly originalJson: ImageAssetData) {
    this.id = originalJson.id;
    this.tags = originalJson.tags.toArray();
    this.url = originalJson.url;
    this.originalImageSize = originalJson.originalImageSize;
    this.mimetype = originalJson.mimetype;
  }

  get isSVG(): boolean {
    return this.mimetype === MIMEType.SVG;
  }

  toServerJSON(): ImageAssetData {
    return this.originalJson;
  }
}
