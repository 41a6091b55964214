/** How a text fits its box. */
export const VarnelLabelTextMode = {
  FIXED_WIDTH: 'fixedWidth',
  FONT_SIZE_ADJUST: 'fontAdjust',
} as const;

export type VarnelLabelTextMode = (typeof VarnelLabelTextMode)[keyof typeof VarnelLabelTextMode];
