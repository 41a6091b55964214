/** The fields of a theme page that hold its photo areas, each with its position. Walk the names in this order. */
export const ThemePageContentImageRectsNames = {
  primaryWorkspaceContentImagesRect: '0',
  secondaryWorkspaceContentImagesRect: '1',
  bothWorkspaceContentImagesRect: '2',
} as const;

export type ThemePageContentImageRectsName = keyof typeof ThemePageContentImageRectsNames;

export const themePageContentImageRectsNames = Object.keys(
  ThemePageContentImageRectsNames,
) as ThemePageContentImageRectsName[];
