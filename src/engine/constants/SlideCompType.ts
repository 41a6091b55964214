/** The kinds of components. The texts are part of the file format. */
export const SlideCompType = {
  COMP: 'CompData',
  GROUP: 'groupCompData',
  VARNEL_LABEL: 'varnelLabel',
  EDITABLE_IMAGE: 'EditableImageData',
  CONTENT_IMAGE: 'contentImage',
  CANVAS_CONTENT_IMAGE: 'canvasContentImage',
  CONTENT_VIDEO: 'contentVideo',
  BARCODE: 'barcode',
  LOGO: 'logo',
  ROUNDED_RECT: 'roundedRectangle',
  ELLIPSE: 'ellipse',
  SHAPE: 'shape',
  CALENDAR: 'CalendarCompData',
  CALENDAR_WEEK: 'calendarWeekData',
  CALENDAR_MONTH_LABEL: 'calendarMonthLabel',
  CALENDAR_YEAR_LABEL: 'calendarYearLabelData',
  CLIPART: 'clipart',
  COLORED_RECT: 'coloredRect',
  SVG: 'svgComp',
} as const;

export type SlideCompType = (typeof SlideCompType)[keyof typeof SlideCompType];
