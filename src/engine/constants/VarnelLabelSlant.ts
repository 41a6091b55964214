export const VarnelLabelSlant = {
  NORMAL: 'NORMAL',
  ITALIC: 'ITALIC',
} as const;

export type VarnelLabelSlant = (typeof VarnelLabelSlant)[keyof typeof VarnelLabelSlant];
