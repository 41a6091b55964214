import { DebugSmartSortMode } from './options';

export interface SortedPhoto {
  readonly id: string;
  /** Milliseconds since 1970. */
  readonly creationTime: number;
  readonly analysis: { readonly score: number };
}

/** The highest first; equal ones stay in their order. `values` holds the similarities of the compared photos as texts. */
export function sortPhotos<Photo extends SortedPhoto>(
  photos: readonly Photo[],
  mode: DebugSmartSortMode,
  values: ReadonlyMap<string, { readonly value: string }>,
): Photo[] {
  const keyOf = ({ id, creationTime, analysis }: Photo): number => {
    if (mode === DebugSmartSortMode.SCORE) return analysis.score;
    // Whatever else was stored as a mode sorts by time.
    return mode === DebugSmartSortMode.SIMILARITY ? Number(values.get(id)?.value ?? 0) || 0 : creationTime;
  };
  return [...photos].sort((first, second) => keyOf(second) - keyOf(first));
}
