const HORIZONTAL = ['left', 'hCenter', 'right', 'width'] as const;
const SIZE = ['width', 'height'] as const;

export type MetricEdgeName = (typeof HORIZONTAL)[number] | 'top' | 'vCenter' | 'bottom' | 'height';

/** The edges, centres and sizes of a component that can be pinned to a page box. */
export const MetricEdgeNames = {
  LEFT: 'left',
  HORIZONTAL_CENTER: 'hCenter',
  RIGHT: 'right',
  WIDTH: 'width',
  TOP: 'top',
  VERTICAL_CENTER: 'vCenter',
  BOTTOM: 'bottom',
  HEIGHT: 'height',

  HORIZONTAL,
  SIZE,

  /** The component's field that each of them sets. */
  COMP_PROPERTY_MAP: {
    left: 'x',
    hCenter: 'x',
    right: 'x',
    top: 'y',
    vCenter: 'y',
    bottom: 'y',
    width: 'width',
    height: 'height',
  },

  isHorizontal: (name: string): boolean => (HORIZONTAL as readonly string[]).includes(name),
} as const;
