/** What orders the photos of a cluster. */
export const ClusterType = {
  CLUSTER_WITH_EXIF_CREATE_TIME: 'CLUSTER_WITH_EXIF_CREATE_TIME',
  CLUSTER_WITH_NAME: 'CLUSTER_WITH_NAME',
} as const;

/**
 * Shares its name with the object above, so one import serves as both value and type.
 */
export type ClusterType = (typeof ClusterType)[keyof typeof ClusterType];

/**
 * Applied twice, it gives the first type back.
 */
export function otherClusterType(type: ClusterType): ClusterType {
  return type === ClusterType.CLUSTER_WITH_NAME
    ? ClusterType.CLUSTER_WITH_EXIF_CREATE_TIME
    : ClusterType.CLUSTER_WITH_NAME;
}
