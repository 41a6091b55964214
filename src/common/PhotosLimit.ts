/** How many photos the open project takes. */
export interface PhotosLimit {
  readonly min: number;
  readonly max: number;
}
