import { captureRef } from 'react-native-view-shot';
import type { CaptureView } from './types';

export type { CaptureHandle, CaptureOptions, CaptureView } from './types';

export const captureView: CaptureView = (view, { width, fileName }) =>
  captureRef(view, { width, fileName, format: 'jpg', result: 'tmpfile', useRenderInContext: true });
