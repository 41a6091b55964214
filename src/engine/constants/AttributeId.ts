/** The attributes that the engine treats in a way of their own, with their fields and values. */
export const AttributeId = {
  STARTING_MONTH: 'starting_month',
  BORDER: 'border',
  CROP_TYPE: 'crop_type',
  startingMonth: {
    field: { USE_CURRENT_MONTH_IN_MOBILE: 'useCurrentMonthInMobile' },
    fieldValue: { TRUE: 'true' },
  },
  border: {
    value: {
      SOLID_COLOR: 'solidColor',
      MIRROR: 'mirror',
      PIXEL_EXTEND: 'pixelExtend',
      NATURAL: 'natural',
    },
    field: { COLOR: 'color', THUMB: 'thumb', DESCRIPTION: 'description', HEADER_NAME: 'headerName' },
  },
  cropType: {
    value: {},
    field: { BG_COLOR: 'bg_color', FRAME_WIDTH: 'frame_width', FRAME_COLOR: 'frame_color' },
  },
} as const;
