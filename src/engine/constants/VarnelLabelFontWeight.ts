export const VarnelLabelFontWeight = {
  NORMAL: 400,
  BOLD: 700,
} as const;

export type VarnelLabelFontWeight = (typeof VarnelLabelFontWeight)[keyof typeof VarnelLabelFontWeight];
