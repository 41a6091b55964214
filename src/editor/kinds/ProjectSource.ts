/** How a project came to be. It is stored with the project and goes to the cart with the order. */
export const ProjectSource = {
  CROSS_SELLING: 'cross-selling',
  AUTO_CREATION: 'autocreation',
  STANDARD: 'standard',
} as const;

export type ProjectSource = (typeof ProjectSource)[keyof typeof ProjectSource];
