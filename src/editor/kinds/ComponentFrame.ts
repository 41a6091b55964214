/** Where a component lies, in fractions of the slide. It is turned about its top-left corner, in degrees clockwise. */
export interface ComponentFrame {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly rotation: number;
}
