import { createContext } from 'react';
import type { SlideAreaSize } from '@/screens/editor/geometry/sizeOnScreen';

/** What is drawn on a slide sees here how large the slide is, and needn't measure itself. */
export const SlideArea = createContext<SlideAreaSize>({ width: 0, aspectRatio: 1 });
