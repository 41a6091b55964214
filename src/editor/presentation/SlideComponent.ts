import type { Barcode } from './Barcode';
import type { Calendar } from './Calendar';
import type { Clipart } from './Clipart';
import type { Ellipse } from './Ellipse';
import type { ImageSlot } from './ImageSlot';
import type { Logo } from './Logo';
import type { RoundedRectangle } from './RoundedRectangle';
import type { Text } from './Text';

/** What stands on one slide. `type` tells the class. */
export type SlideComponent = ImageSlot | Barcode | Ellipse | RoundedRectangle | Logo | Clipart | Text;

/** What is drawn on every slide. */
export type GlobalComponent = Barcode | Logo | Text | Calendar;
