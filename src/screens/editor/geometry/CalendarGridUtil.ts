interface Size {
  readonly width: number;
  readonly height: number;
}

interface GridOptions {
  /** Room for drawing on each side of the grid, in fractions of its size. */
  readonly marginRl?: number;
  readonly lineThicknessPx?: number;
}

const defaultMargin = 0.2;
const defaultThickness = 5;

/** The lines on a grid's edges are half outside of it, so the surface that they are drawn on is larger. */
export const CalendarGridUtil = {
  /** From the surface's corner to the grid's. */
  getSVGOffsetPx(size: Size, { marginRl, lineThicknessPx = defaultThickness }: GridOptions = {}) {
    const margin = CalendarGridUtil.getMarginSizePx(size, marginRl);
    return { x: lineThicknessPx / 2 + margin.width, y: lineThicknessPx / 2 + margin.height };
  },

  getSVGSizePx(size: Size, options: GridOptions = {}): Size {
    const { x, y } = CalendarGridUtil.getSVGOffsetPx(size, options);
    return { width: size.width + 2 * x, height: size.height + 2 * y };
  },

  getMarginSizePx: ({ width, height }: Size, marginRl = defaultMargin): Size => ({
    width: width * marginRl,
    height: height * marginRl,
  }),
};
