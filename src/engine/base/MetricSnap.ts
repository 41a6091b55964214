import { AFDataObject } from './AFDataObject';

/** The page edges that a component of an older document keeps to. */
export class MetricSnap extends AFDataObject {
  static className = 'MetricSnap';

  // All off: a flag that is on pulls the component to the bleed when the document is brought up to date.
  left = false;
  right = false;
  top = false;
  bottom = false;
}
