/** A step of the clustering that would break its rules. */
export class SmartMobileClusteringError extends Error {
  override name = 'SmartMobileClusteringError';
}
