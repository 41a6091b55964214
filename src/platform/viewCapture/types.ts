import type { RefObject } from 'react';
import type { View } from 'react-native';

export type CaptureHandle = RefObject<View | null>;

export interface CaptureOptions {
  /** Of the picture, in pixels. The height follows the view. */
  readonly width: number;
  /** Without its ending. */
  readonly fileName: string;
}

/** Draws a mounted view into a JPEG file and answers with the file's address. Rejects when there is nothing to draw. */
export type CaptureView = (view: CaptureHandle, options: CaptureOptions) => Promise<string>;
