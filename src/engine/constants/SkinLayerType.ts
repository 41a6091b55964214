export const SkinLayerType = {
  PNG: 'png',
  COLOR: 'color',
} as const;

export type SkinLayerType = (typeof SkinLayerType)[keyof typeof SkinLayerType];
