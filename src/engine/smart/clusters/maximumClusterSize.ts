/** The most photos that one slide is planned for: each of its two pages holds six. More would get too small. */
export const MAXIMUM_CLUSTER_SIZE = 12;
