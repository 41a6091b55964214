import { SlideCompType } from '@/engine/constants/SlideCompType';

/** The kinds of components that are drawn on a slide, by the names that documents give them. */
export const SlideComponentType = {
  /** The base of all; nothing is drawn for it. */
  COMP: SlideCompType.COMP,
  IMAGE_SLOT: SlideCompType.CONTENT_IMAGE,
  BARCODE: SlideCompType.BARCODE,
  LOGO: SlideCompType.LOGO,
  ROUNDED_RECT: SlideCompType.ROUNDED_RECT,
  ELLIPSE: SlideCompType.ELLIPSE,
  CLIPART: SlideCompType.CLIPART,
  /** Also the calendar's labels of month and year. */
  TEXT: SlideCompType.VARNEL_LABEL,
  CALENDAR: SlideCompType.CALENDAR,
} as const;

export type SlideComponentType = (typeof SlideComponentType)[keyof typeof SlideComponentType];
