import type { RectRecord } from '@/common/Rect';

export interface AnalysisInput {
  readonly uri: string;
  /** EXIF code; 0 when the photo has none. */
  readonly orientation: number;
}

export interface AnalysisResult {
  /** The input's own. */
  readonly uri: string;
  /** Above 0.15 and up to 1; 0.1 when the photo could not be read. */
  readonly score: number;
  /** A screenshot or a document rather than a photo. */
  readonly isUtility: boolean;
  readonly classification: readonly { readonly label: string; readonly confidence: number }[];
  /** The orientation that the pixels were read with. */
  readonly exif: number;
  /** 64 bits as 16 hexadecimal digits. The fewer bits differ, the more alike two photos look. */
  readonly featureHash: string;
  readonly debug1?: string;
  readonly debug2?: string;
}

export interface ImageAnalysis {
  /** One result for each input, in the same order. A photo that cannot be read never fails the others. */
  analyze(photos: readonly AnalysisInput[]): Promise<AnalysisResult[]>;
}

export interface PhotosModule {
  /** The boxes are fractions of the photo's width and height as displayed, the most important first. */
  findImportantBoundingBoxesInPhoto(
    photoId: string,
    orientation: number,
  ): Promise<{ readonly boundingBoxes: readonly RectRecord[]; readonly orientation: number }>;
}

/** Small pixels of a picture, as displayed. */
export interface Pixels {
  readonly width: number;
  readonly height: number;
  /** Red, green, blue and opacity of each pixel, row by row. */
  readonly data: Uint8ClampedArray | Uint8Array;
}

/** `size` is the longer side. Fails when the picture cannot be decoded. */
export type DecodeThumbnail = (uri: string, size: number) => Promise<Pixels>;
