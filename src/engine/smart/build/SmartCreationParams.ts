/** What a smart photobook keeps beside its documents. */
export interface SmartCreationParams {
  /** How many photos the selection must have. */
  readonly photosLimit: { readonly min: number; readonly max: number };
  /** The photos were laid out. */
  readonly isAfterSmart: boolean;
  /** Those that found no place. */
  readonly unusedPhotosId: readonly string[];
}
