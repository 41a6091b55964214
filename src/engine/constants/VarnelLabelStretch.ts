export const VarnelLabelStretch = {
  NORMAL: 'NORMAL',
} as const;

export type VarnelLabelStretch = (typeof VarnelLabelStretch)[keyof typeof VarnelLabelStretch];
