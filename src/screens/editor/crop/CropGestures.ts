import type { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import { Corner } from '@/editor/kinds/Corner';

type CropModel = Pick<
  ImageEditor,
  'selectedCorner' | 'onPanStart' | 'onPanUpdate' | 'onPanEnd' | 'onZoomStart' | 'onPinchUpdate' | 'onZoomEnd'
>;

interface Place {
  /** From the top-left corner of the app's frame. */
  readonly absoluteX: number;
  readonly absoluteY: number;
}

interface PanReport extends Place {
  /** Since the first finger came down. */
  readonly translationX: number;
  readonly translationY: number;
}

/** What a resting finger trembles, in points. A tap is no change of the crop. */
const stillness = 3;
/** After the last turn of a wheel, in milliseconds. */
const wheelPause = 250;

/**
 * Puts what fingers and mouse do into the words of the image editor, which knows one pan with one point that is held.
 * When a second finger joins in, that point is no longer the first finger's but the middle of both: the pan begins anew.
 */
export class CropGestures {
  private last: PanReport | undefined;
  /** The report with which the editor's pan began. */
  private start: PanReport | undefined;
  private wheel: { place: Place; scale: number; isIn: boolean; timer: ReturnType<typeof setTimeout> } | undefined;

  constructor(private readonly editor: CropModel) {}

  onPanStart(report: PanReport): void {
    this.endWheel();
    this.last = report;
  }

  onPanUpdate(report: PanReport): void {
    this.last = report;
    const { absoluteX, absoluteY, translationX, translationY } = report;
    if (!this.start) {
      if (Math.hypot(translationX, translationY) < stillness) return;
      this.begin({
        absoluteX: absoluteX - translationX,
        absoluteY: absoluteY - translationY,
        translationX: 0,
        translationY: 0,
      });
    }
    this.move();
  }

  onPanEnd(): void {
    if (this.start) this.editor.onPanEnd();
    this.start = undefined;
    this.last = undefined;
  }

  onPinchStart(): void {
    this.editor.onZoomStart();
    if (!this.last) return;
    if (this.start) {
      if (this.editor.selectedCorner !== Corner.NONE) return;
      this.editor.onPanEnd();
    }
    this.begin(this.last, false);
  }

  onPinchUpdate({ scale }: { readonly scale: number }): void {
    this.editor.onPinchUpdate({ scale });
    this.move();
  }

  onPinchEnd(): void {
    this.editor.onZoomEnd();
  }

  /** A mouse can't pinch. Zooms around the place under it. */
  onWheel(place: Place, factor: number): void {
    if (this.last) return;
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

  private begin(report: PanReport, canGrabCorner = true): void {
    this.start = report;
    this.editor.onPanStart(report, canGrabCorner);
  }

  private move(): void {
    const { start, last } = this;
    if (!start || !last) return;
    this.editor.onPanUpdate({
      translationX: last.translationX - start.translationX,
      translationY: last.translationY - start.translationY,
    });
  }

  private endWheel(): void {
    if (!this.wheel) return;
    clearTimeout(this.wheel.timer);
    this.wheel = undefined;
    this.editor.onPanEnd();
  }
}
