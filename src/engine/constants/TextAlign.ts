/** The last three are vertical. */
export const TextAlign = {
  LEFT: 'left',
  RIGHT: 'right',
  CENTER: 'center',
  JUSTIFY: 'justify',
  INITIAL: 'initial',
  INHERIT: 'inherit',
  TOP: 'top',
  MIDDLE: 'middle',
  BOTTOM: 'bottom',
} as const;

export type TextAlign = (typeof TextAlign)[keyof typeof TextAlign];
