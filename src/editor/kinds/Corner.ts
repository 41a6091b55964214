/** A corner of the crop frame. */
export const Corner = {
  NONE: 'none',
  LEFT_TOP: 'leftTop',
  RIGHT_TOP: 'rightTop',
  LEFT_BOTTOM: 'leftBottom',
  RIGHT_BOTTOM: 'rightBottom',
} as const;

export type Corner = (typeof Corner)[keyof typeof Corner];
