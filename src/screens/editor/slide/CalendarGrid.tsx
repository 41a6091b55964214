/*
 * Draws the lines of a calendar's grid as a single SVG path. `CalendarGrid` turns print sizes into
 * screen sizes, and `CalendarGridLines` multiplies the relative ends of the lines by them. The
 * offset is added to each point and taken off again in the position of the surface, so the grid
 * stays in place; both uses must keep the same value.
 */
import type { CalendarGridElementData, CalendarGridLine } from '@/editor/kinds/CalendarCalculatedData';
import { CalendarGridUtil } from '@/screens/editor/geometry/CalendarGridUtil';
import { Path, Svg } from '@/ui/components/pictures/Svg';

interface CalendarGridLinesProps {
  gridLines: readonly CalendarGridLine[];
  /** On the screen, as the thickness. */
  compSizePx: { readonly width: number; readonly height: number };
  lineThicknessPx: number;
  color: string;
}

/** One drawing for all lines. */
export function CalendarGridLines({ gridLines, compSizePx, lineThicknessPx, color }: CalendarGridLinesProps) {
  const offset = CalendarGridUtil.getSVGOffsetPx(compSizePx, { lineThicknessPx });
  const { width, height } = CalendarGridUtil.getSVGSizePx(compSizePx, { lineThicknessPx });
  // Ends are fractions of the component's size. An x of 0.5 in a width of 301 gives 150.5, which
  // is rounded to 151 before the offset is added.
  const place = ({ x, y }: { x: number; y: number }) =>
    `${Math.round(x * compSizePx.width) + offset.x} ${Math.round(y * compSizePx.height) + offset.y}`;
  return (
    <Svg width={width} height={height} style={{ position: 'absolute', left: -offset.x, top: -offset.y, zIndex: 0 }}>
      <Path
        d={gridLines.map(({ beginRl, endRl }) => `M${place(beginRl)}L${place(endRl)}`).join('')}
        stroke={color}
        strokeWidth={lineThicknessPx}
        fill="none"
      />
    </Svg>
  );
}

/** The engine's grid begins at the calendar's corner. */
export const CalendarGrid = ({ grid, scale }: { grid: CalendarGridElementData; scale: number }) => (
  <CalendarGridLines
    gridLines={grid.lines}
    compSizePx={{ width: grid.width * scale, height: grid.height * scale }}
    lineThicknessPx={grid.lineThicknessPx * scale}
    color={grid.color}
  />
);
