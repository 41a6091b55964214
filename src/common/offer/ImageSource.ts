export interface ImageJson {
  readonly src: string;
  readonly timestamp?: { readonly value: string } | null;
}

/** A picture on a server. */
export class ImageSource {
  readonly src: string;
  /** When it was last changed, in the shop's own form. */
  readonly timestamp: { readonly value: string } | null;

  constructor({ src, timestamp }: ImageJson) {
    this.src = src;
    this.timestamp = timestamp ?? null;
  }

  toServerJSON(): ImageJson {
    return { src: this.src, timestamp: this.timestamp };
  }
}

export const readImage = (json: ImageJson | null | undefined): ImageSource | null =>
  json ? new ImageSource(json) : null;
