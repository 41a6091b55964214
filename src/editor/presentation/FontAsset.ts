import { notBuilt } from '@/editor/util/notBuilt';
import type { FontAssetData } from '@/engine/model/project/FontAssetData';

/** A font family with the names under which its faces are loaded. */
export class FontAsset {
  readonly id: string = '';
  readonly tags: readonly string[] = [];
  readonly url: string = '';
  /** The name that texts refer to. */
  readonly fontFamilyName: string = '';
  readonly regularFontName: string | undefined;
  readonly boldFontName: string | undefined;
  readonly italicFontName: string | undefined;
  readonly boldItalicFontName: string | undefined;

  constructor(_originalJson: FontAssetData) {}

  toServerJSON(): FontAssetData {
    return notBuilt();
  }
}
