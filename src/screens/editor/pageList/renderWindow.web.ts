import type { renderWindow as ofPhones } from './renderWindow';

/** Six pages at once would hold a browser up for 200 ms. */
export const renderWindow: typeof ofPhones = {
  windowSize: 5,
  maxToRenderPerBatch: 2,
  updateCellsBatchingPeriod: 16,
  scrollEventThrottle: 16,
  removeClippedSubviews: false,
};
