const white = 0xffffff;

/** Documents hold colours as 0xRRGGBB, the editor as "#" and six upper-case digits. */
export const ColorUtil = {
  hexToDecimal: (hex: string): number => Number.parseInt(hex.replace('#', ''), 16),

  decimalToHex: (decimal: number): string =>
    `#${Math.min(Math.max(decimal, 0), white).toString(16).toUpperCase().padStart(6, '0')}`,
};
