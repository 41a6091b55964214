import { ImageAssetData } from './ImageAssetData';

/** A picture frame whose image has a transparent window for the photo. */
export class FrameAssetData extends ImageAssetData {
  static className = 'FrameAssetData';

  /** The window, in image pixels. */
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  /** The drawn frame's diagonal as a fraction of that of the slide's bleed box. */
  frameToSlideDiagonalRatio = 0;
}
