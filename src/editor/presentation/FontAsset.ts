/*
 * Flattens a font's document into plain read-only fields, so that a text's family name can be
 * matched to the loaded name of each face. Nothing here changes, so toServerJSON returns the
 * document as it came.
 */
import type { FontAssetData } from '@/engine/model/project/FontAssetData';

/** A font family with the names under which its faces are loaded. */
export class FontAsset {
  readonly id: string;
  readonly tags: readonly string[];
  readonly url: string;
  /** The name that texts refer to. */
  readonly fontFamilyName: string;
  readonly regularFontName: string | undefined;
  readonly boldFontName: string | undefined;
  readonly italicFontName: string | undefined;
  readonly boldItalicFontName: string | undefined;

  constructor(private readonly originalJson: FontAssetData) {
    this.id = originalJson.id;
    this.tags = originalJson.tags.toArray();
    this.url = originalJson.url;
    this.fontFamilyName = originalJson.displayFontFamily;
    // A family may lack a face; its name is then undefined.
    this.regularFontName = originalJson.regular?.fontFamily;
    this.boldFontName = originalJson.bold?.fontFamily;
    this.italicFontName = originalJson.italic?.fontFamily;
    this.boldItalicFontName = originalJson.boldItalic?.fontFamily;
  }

  toServerJSON(): FontAssetData {
    return this.originalJson;
  }
}
