/** The room that the app has: the screen, or its frame in a browser's page. In points. */
export interface AppFrame {
  getFrameSize(): { readonly width: number; readonly height: number };
  /** Where the frame begins on the surface from which touches are counted. */
  getFrameCorner(): { readonly x: number; readonly y: number };
  /** Not every system has one or tells it. */
  getStatusBarHeight(): number | undefined;
}
