/** In the last-page mode the logo is drawn on the last slide only. */
export const LogoMode = {
  NORMAL_MODE: 'normalMode',
  LAST_PAGE_MODE: 'lastPageMode',
} as const;

export type LogoMode = (typeof LogoMode)[keyof typeof LogoMode];
