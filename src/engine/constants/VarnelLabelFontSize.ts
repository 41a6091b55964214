/** In points. Looking up the value gives the member's name. */
export enum VarnelLabelFontSize {
  DEFAULT_FONT_SIZE = 12,
}
