export const DragTypes = {
  FILE_DATA: 'fileData',
  MULTI_FILE_DATA: 'multiFileData',
  CONTENT_IMAGE: 'contentImage',
  MULTI_CONTENT_IMAGE: 'multiContentImage',
  CLIPART: 'clipart',
  BACKGROUND: 'background',
  MASK: 'mask',
  FRAME: 'frame',
  LAYOUT: 'layout',
  SLIDE: 'slide',
  SPREAD: 'spread',
  AI_TEXT: 'aiText',
  NONE: 'none',
} as const;

export type DragTypes = (typeof DragTypes)[keyof typeof DragTypes];
