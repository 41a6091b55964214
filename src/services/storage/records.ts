/** What the list of kept projects shows of one. */
export interface LocalProjectMeta {
  readonly projectId: string;
  /** The product's; absent when the copy has none. */
  readonly name?: string;
  /** In milliseconds since the epoch. */
  readonly lastModified: number;
  /** These three are of the variant that the project was opened for. Older copies lack them. */
  readonly tarnwellProductId?: string | null;
  readonly virtualProductHash?: string | null;
  readonly variantId?: number | null;
  /** Of the suggestion that it was made of. */
  readonly propositionId?: string | null;
}

/** The documents of a project kept on the device, as plain JSON once they are read back. */
export interface LocalProject {
  readonly product: unknown;
  readonly productFamily: unknown;
  readonly project: { readonly id: string };
  readonly presentation: unknown;
}

/** The record of one device photo; its other members are the photo model's own. */
export interface SavedPhoto {
  readonly id: string;
  readonly syncVersion?: number;
}

export interface FcmTriggerRecord {
  readonly triggerCount: number;
  readonly lastMessage: string | undefined;
  readonly lastTriggerTime: Date | undefined;
}
