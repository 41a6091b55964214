import type { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import { Corner } from '@/editor/kinds/Corner';

type CropModel = Pick<
  ImageEditor,
  'selectedCorner' | 'onPanStart' | 'onPanUpdate' | 'onPanEnd' | 'onZoomStart' | 'onPinchUpdate' | 'onZoomEnd'
>;

/** From the top-left corner of the app's frame. */
interface Place {
  readonly absoluteX: number;
  readonly absoluteY: number;
}

interface Finger extends Place {
  readonly id: number;
}

interface Hold {
  /** Of the finger that came first. */
  readonly id: number;
  /** Of all fingers. */
  readonly middle: Place;
  /** How far they are from it, on average; 0 for a single one. */
  readonly reach: number;
  readonly fingers: number;
}

/** What a resting finger trembles, in points. A tap is no change of the crop. */
const stillness = 3;
/** After the last turn of a wheel, in milliseconds. */
const wheelPause = 250;

const average = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

function readHold(places: readonly Finger[]): Hold | undefined {
  const [first] = places;
  if (!first) return undefined;
  const middle = {
    absoluteX: average(places.map(({ absoluteX }) => absoluteX)),
    absoluteY: average(places.map(({ absoluteY }) => absoluteY)),
  };
  const distances = places.map((place) =>
    Math.hypot(place.absoluteX - middle.absoluteX, place.absoluteY - middle.absoluteY),
  );
  return { id: first.id, middle, reach: average(distances), fingers: places.length };
}

/**
 * Puts what fingers and mouse do into the words of the image editor, which knows one pan with one place that is held.
 * Whenever a finger comes or goes, that place is another, and the pan begins anew. The fingers are read themselves:
 * the toolkit notices a pinch only when it has gone some way, and the photo would have slipped by then.
 */
export class CropGestures {
  /** Where the fingers were when the last one came or went. */
  private start: Hold | undefined;
  private isMoving = false;
  /** Not by the finger that is left of a pinch. */
  private canGrabCorner = true;
  private wheel: { place: Place; scale: number; isIn: boolean; timer: ReturnType<typeof setTimeout> } | undefined;

  constructor(private readonly editor: CropModel) {}

  /** All fingers that are down, after each change. */
  onTouches(fingers: readonly Finger[]): void {
    const { editor, start } = this;
    if (fingers.length !== 1) this.canGrabCorner = fingers.length === 0;
    // Further fingers don't let go of a corner.
    const isCorner = this.isMoving && editor.selectedCorner !== Corner.NONE;
    const now = readHold(isCorner ? fingers.filter(({ id }) => id === start?.id) : fingers);
    if (now?.fingers !== start?.fingers) {
      this.end();
      this.start = now;
      return;
    }
    if (!now || !start) return;
    const translationX = now.middle.absoluteX - start.middle.absoluteX;
    const translationY = now.middle.absoluteY - start.middle.absoluteY;
    if (!this.isMoving) {
      if (Math.hypot(translationX, translationY) + Math.abs(now.reach - start.reach) < stillness) return;
      this.begin(start);
    }
    if (start.fingers > 1) editor.onPinchUpdate({ scale: now.reach / start.reach });
    editor.onPanUpdate({ translationX, translationY });
  }

  /** A mouse can't pinch. Zooms around the place under it. */
  onWheel(place: Place, factor: number): void {
    if (this.start) return;
    const isIn = factor > 1;
    const { wheel } = this;
    const isSame =
      wheel?.isIn === isIn && wheel.place.absoluteX === place.absoluteX && wheel.place.absoluteY === place.absoluteY;
    if (!isSame) {
      this.endWheel();
      this.editor.onPanStart(place, false);
    }
    clearTimeout(wheel?.timer);
    const scale = factor * (isSame ? wheel.scale : 1);
    this.wheel = { place, isIn, scale, timer: setTimeout(() => this.endWheel(), wheelPause) };
    this.editor.onPinchUpdate({ scale });
    this.editor.onPanUpdate({ translationX: 0, translationY: 0 });
  }

  private begin({ middle, fingers }: Hold): void {
    this.endWheel();
    this.isMoving = true;
    this.editor.onPanStart(middle, this.canGrabCorner);
    if (fingers > 1) this.editor.onZoomStart();
  }

  private end(): void {
    if (!this.isMoving) return;
    this.isMoving = false;
    if (this.start && this.start.fingers > 1) this.editor.onZoomEnd();
    this.editor.onPanEnd();
  }

  private endWheel(): void {
    if (!this.wheel) return;
    clearTimeout(this.wheel.timer);
    this.wheel = undefined;
    this.editor.onPanEnd();
  }
}
