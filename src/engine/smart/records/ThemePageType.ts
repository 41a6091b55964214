/** The places in a book that a theme page is designed for. */
export const ThemePageType = {
  COVER: 'cover',
  PAGE: 'page',
  FIRST_END_PAGE: 'first_end_page',
  LAST_END_PAGE: 'last_end_page',
} as const;

export type ThemePageType = (typeof ThemePageType)[keyof typeof ThemePageType];
