/** A photo as the smart creation gets it. Only the first two are there for a photo that the device has no more. */
export interface SmartPhoto {
  /** The photo's uuid in the project. */
  readonly id: string;
  /** Always empty: colours are not analysed. */
  readonly colorScore: string;
  readonly uri?: string;
  readonly width?: number;
  readonly height?: number;
  readonly creationTime?: number;
}
