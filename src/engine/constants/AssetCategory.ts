export const AssetCategory = {
  BACKGROUND: 'background',
  CLIPART: 'clipart',
  FONT: 'font',
  FRAME: 'frame',
  MASK: 'mask',
  LAYOUT: 'layout',
  THEME_PHOTO: 'themePhoto',
  SMART_PAGE_PROPOSITION: 'smartPageProposition',
} as const;

export type AssetCategory = (typeof AssetCategory)[keyof typeof AssetCategory];
