export interface PixelSize {
  readonly width: number;
  readonly height: number;
}

export interface PlacedPicture {
  readonly uri: string;
  /** Of its top left corner, in pixels. */
  readonly position: { readonly x: number; readonly y: number };
}

/** Every picture is given and answered by its address; results are new JPEG files at full quality. */
export interface ImageManipulation {
  getSize(uri: string): Promise<PixelSize>;
  rotate(uri: string, degrees: number): Promise<string>;
  /** To exactly this size; the proportions are not kept. */
  resize(uri: string, size: PixelSize): Promise<string>;
  /** Lays the pictures on `baseUri`, the last one on top. */
  overlay(baseUri: string, pictures: readonly PlacedPicture[]): Promise<string>;
  createWhiteSheet(size: PixelSize): Promise<string>;
}
