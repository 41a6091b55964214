import { AFDataObject } from './AFDataObject';

/** What the user may do with a component. A new record allows everything. */
export class TransformData extends AFDataObject {
  static className = 'TransformData';

  canMoveX = true;
  canMoveY = true;
  canResizeX = true;
  canResizeY = true;
  canRotate = true;
  canBeRemoved = true;
  canBeSelected = true;
  canBeAligned = true;
  canBeAlignedTo = true;
  canHaveDepthChanged = true;
  isAlwaysOnTop = false;
  disablePointerEvents = false;

  /** Takes every transform handle away. */
  disableTransform(): void {
    this.canMoveX = false;
    this.canMoveY = false;
    this.canResizeX = false;
    this.canResizeY = false;
    this.canRotate = false;
  }
}
