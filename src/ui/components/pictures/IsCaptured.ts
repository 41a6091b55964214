import { createContext } from 'react';

/** True around bitmaps of which a picture is taken: phones then draw them in a way that can be captured. */
export const IsCaptured = createContext(false);
