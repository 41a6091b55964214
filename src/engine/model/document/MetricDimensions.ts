import { AFDataObject } from '@/engine/base/AFDataObject';
import { MetricSnap } from '@/engine/base/MetricSnap';
import type { HorizontalPosition } from './HorizontalPosition';
import type { SizeWithUnits } from './SizeWithUnits';
import type { VerticalPosition } from './VerticalPosition';

/** How older documents place a component. Migrations turn it into metric edges. */
export class MetricDimensions extends AFDataObject {
  static className = 'MetricDimensions';

  /** The part of the slide that the position refers to. */
  positioningSource: string | null = null;
  horizontalPosition: HorizontalPosition | null = null;
  verticalPosition: VerticalPosition | null = null;
  size: SizeWithUnits | null = null;
  snap = new MetricSnap();
}
