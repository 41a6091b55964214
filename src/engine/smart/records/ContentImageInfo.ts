/** One photo slot of a layout. Positions and sizes are fractions of the layout's rectangle. */
export interface ContentImageInfo {
  id: string;
  x: number;
  y: number;
  relativeWidth: number;
  relativeHeight: number;
  widthInMM: number;
  heightInMM: number;
  /** In degrees. */
  rotation: number;
}
