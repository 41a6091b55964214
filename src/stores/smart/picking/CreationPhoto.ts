interface Place {
  readonly latitude: number;
  readonly longitude: number;
}

/** What the making of propositions reads of a photo on the device. */
export interface CreationPhoto {
  readonly id: string;
  readonly uri: string;
  /** Milliseconds since 1970. */
  readonly creationTime: number;
  /** In degrees. */
  readonly location?: Place;
  readonly analysis: { readonly score: number; readonly utility: boolean };
}

export type LocatedPhoto<Photo extends CreationPhoto> = Photo & { readonly location: Place };
