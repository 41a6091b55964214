/** One photo of the device. */
export interface Photo {
  readonly id: string;
  readonly uri: string;
}
