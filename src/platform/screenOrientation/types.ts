/** Browsers refuse to turn a page; the screen then stays as it is. */
export interface ScreenOrientation {
  /** Either side up, as the phone is held. */
  lockToLandscape(): void;
  lockToPortrait(): void;
}
