export const CustomSideBarTabId = {
  IMAGES: 'Images',
} as const;

export type CustomSideBarTabId = (typeof CustomSideBarTabId)[keyof typeof CustomSideBarTabId];
