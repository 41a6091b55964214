/** Complex frames are so thick that their photos need more room. */
export const SmartOrnamentDataType = {
  SIMPLE: 'simple',
  COMPLEX: 'complex',
} as const;

export type SmartOrnamentDataType = (typeof SmartOrnamentDataType)[keyof typeof SmartOrnamentDataType];
