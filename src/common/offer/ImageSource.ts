import { type Infer, object, string } from '@/common/schema';

export const ImageSchema = object({
  src: string,
  timestamp: object({ value: string.nullable() }).nullable().optional(),
});

export type ImageJson = Infer<typeof ImageSchema>;

/** A picture on a server. */
export class ImageSource {
  readonly src: string;
  /** When it was last changed, in the shop's own form. */
  readonly timestamp: { readonly value: string | null } | null;

  constructor({ src, timestamp }: ImageJson) {
    this.src = src;
    this.timestamp = timestamp ?? null;
  }

  toServerJSON(): ImageJson {
    return { src: this.src, timestamp: this.timestamp };
  }
}

/** Nothing for a picture without an address. */
export const readImage = (json: Partial<ImageJson> | null | undefined): ImageSource | null =>
  json?.src ? new ImageSource({ src: json.src, timestamp: json.timestamp }) : null;
