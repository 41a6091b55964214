import { AFDataObject } from '@/engine/base/AFDataObject';

/** One face of a font family. */
export class FontFaceAssetData extends AFDataObject {
  static className = 'FontFaceAssetData';

  url: string;
  /** The name under which the face is loaded and drawn. */
  fontFamily: string;
  weight: number;
  slant: string;
  stretch: string;

  constructor(url = '', fontFamily = '', weight = 0, slant = '', stretch = '') {
    super();
    this.url = url;
    this.fontFamily = fontFamily;
    this.weight = weight;
    this.slant = slant;
    this.stretch = stretch;
  }
}
