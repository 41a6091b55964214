/** Looking up a value gives the member's name. */
export enum LayoutType {
  SINGLE_PAGE = 0,
  FULL_SPREAD = 1,
}
