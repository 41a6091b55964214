/** How much of a list of pages is drawn, and how quickly. Each page is a whole drawing of its own. */
export const renderWindow = {
  /** In heights of the list. */
  windowSize: 5,
  maxToRenderPerBatch: 6,
  /** In milliseconds. */
  updateCellsBatchingPeriod: 16,
  scrollEventThrottle: 16,
  removeClippedSubviews: true,
};
