/** The most photos that one slide is planned for: each of its two pages holds six. More would only be left out. */
export const MAXIMUM_CLUSTER_SIZE = 12;
