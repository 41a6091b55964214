import type { CaptureOptions } from '@/platform/viewCapture';

// What the editor store calls on the views that register with it.

/** The list of slides. */
export interface SlideListHandle {
  scrollToIndex(place: { readonly index: number; readonly animated: boolean }): void;
}

/** A bottom sheet. Each sheet says itself what data it shows. */
export interface BottomSheetHandle {
  presentWithData(data: unknown): void;
}

export interface BottomSheetReference {
  readonly current: BottomSheetHandle | null;
}

/** The view that shows the project's thumbnail. */
export interface CapturedView {
  /** Draws the view into an image file and gives its address. */
  capture(options: CaptureOptions): Promise<string>;
}
