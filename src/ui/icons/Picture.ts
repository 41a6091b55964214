export interface Shape {
  /** Path data. */
  readonly d: string;
  readonly fill?: string;
  readonly stroke?: string;
  readonly strokeWidth?: number;
  /** Round when absent. */
  readonly strokeLinecap?: 'butt';
  /** Round when absent. */
  readonly strokeLinejoin?: 'miter';
  /** In the words of SVG: "translate(12 4) scale(2)". */
  readonly transform?: string;
}

/** A drawing with colours of its own. */
export interface Picture {
  readonly width: number;
  readonly height: number;
  readonly shapes: readonly Shape[];
}
