/**
 * How components were placed before metric edges, and how edges are measured on the result. Each axis goes by itself:
 * the numbers of a span are fractions of the page's trim box, `length` is that box's width or height in mm. The step
 * to version 14 rests on this file, so it never changes.
 */

export type OldPosition = { value: number; unit: string; align?: string | null };
export type Span = { start: number; size: number };
export type Anchor = 'start' | 'centre' | 'end';
export type MetricEdge = { __type: 'MetricEdge'; name: string; value: number; unit: string; box: string };

export function anchorOf(align: string | null | undefined): Anchor | null {
  switch (align) {
    case 'left':
    case 'top':
      return 'start';
    case 'center':
    case 'middle':
      return 'centre';
    case 'right':
    case 'bottom':
      return 'end';
    default:
      return null;
  }
}

/** Where the old record puts the component. What the record leaves open comes from the component's own span. */
export function spanFromOldRecord(
  own: Span,
  position: OldPosition | null | undefined,
  size: { value: number; unit: string } | null,
  length: number,
): Span {
  const fraction = size ? (size.unit === 'mm' ? size.value / length : size.value) : own.size;
  if (!position) return { start: own.start, size: fraction };
  if (position.unit !== '%' && position.unit !== 'mm') throw new Error('Invalid units for component positioning.');

  const offset = position.unit === 'mm' ? position.value / length : position.value;
  switch (anchorOf(position.align)) {
    case 'start':
      return { start: offset, size: fraction };
    case 'centre':
      return { start: 0.5 + offset - fraction / 2, size: fraction };
    case 'end':
      return { start: 1 - offset - fraction, size: fraction };
    default:
      return { start: own.start, size: fraction };
  }
}

/** An edge in "%" runs from 0 to 100; in any other unit it is in mm. */
export function measureEdge(
  name: string,
  measured: Anchor | 'size',
  span: Span,
  unit: string,
  length: number,
): MetricEdge {
  const mm = millimetres(measured, span.start * length, span.size * length, length);
  return { __type: 'MetricEdge', name, value: unit === '%' ? (mm / length) * 100 : mm, unit, box: 'trimBox' };
}

function millimetres(measured: Anchor | 'size', start: number, size: number, length: number): number {
  switch (measured) {
    case 'start':
      return start;
    case 'centre':
      return start + size / 2 - length / 2;
    case 'end':
      return length - (start + size);
    case 'size':
      return size;
  }
}
