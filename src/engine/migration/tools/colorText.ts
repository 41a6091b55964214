/** A colour number 0xRRGGBB as "#rrggbb". A text stays as it is, and anything else is black. */
export function colorText(color: unknown): string {
  if (typeof color === 'string') return color;
  if (typeof color !== 'number' || Number.isNaN(color)) return '#000000';
  return `#${color.toString(16).padStart(6, '0')}`;
}
