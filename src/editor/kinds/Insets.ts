/** The strips at the edges of the screen that the system covers. In points. */
export interface Insets {
  readonly top: number;
  readonly bottom: number;
}
