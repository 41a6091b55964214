export const SkinLayerSnapEdge = {
  TOP: 'top',
  BOTTOM: 'bottom',
  LEFT: 'left',
  RIGHT: 'right',
} as const;

export type SkinLayerSnapEdge = (typeof SkinLayerSnapEdge)[keyof typeof SkinLayerSnapEdge];
