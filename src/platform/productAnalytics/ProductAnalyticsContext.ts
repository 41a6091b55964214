import { createContext } from 'react';
import type { ProductAnalyticsClient } from './types';

/** Gives components the client that the analytics service made. */
export const ProductAnalyticsContext = createContext<ProductAnalyticsClient | null>(null);
