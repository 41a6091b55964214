export interface PixelSize {
  readonly width: number;
  readonly height: number;
}

/** Every picture is given and answered by its address; results are new JPEG files at full quality. */
export interface ImageManipulation {
  getSize(uri: string): Promise<PixelSize>;
  rotate(uri: string, degrees: number): Promise<string>;
  /** To exactly this size; the proportions are not kept. */
  resize(uri: string, size: PixelSize): Promise<string>;
  /** Puts `uri` on `baseUri` with its top left corner at (x, y). */
  overlay(baseUri: string, uri: string, position: { readonly x: number; readonly y: number }): Promise<string>;
  createWhiteSheet(size: PixelSize): Promise<string>;
}
