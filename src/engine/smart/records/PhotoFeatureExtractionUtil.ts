/*
 * Gives a photo's proportions as one number: 3000 by 2000 gives 1.5.
 */
import type { ClusterBuildPhoto } from './ClusterBuildPhoto';

export class PhotoFeatureExtractionUtil {
  /** Width to height. */
  static getRatio({ size }: Pick<ClusterBuildPhoto, 'size'>): number {
    return size.width / size.height;
  }
}
