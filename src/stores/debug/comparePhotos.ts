import { SimilarityUtil } from './SimilarityUtil';

export type BorderColor = 'blue' | 'grey' | 'red' | 'yellow' | 'green';

/** "similarityMain" is the photo that the others are compared with. */
export type SelectionType = 'similarityMain' | 'similarityCompare';

export interface SelectedSmartPhoto {
  readonly id: string;
  readonly type: SelectionType;
  borderColor: BorderColor;
  /** The similarity as it is shown. */
  readonly value: string;
}

/** As typed. An empty one counts as 0; one that is no number is never exceeded. */
export interface Thresholds {
  readonly duplicateThresholdOption: string;
  readonly similarityThresholdOption: string;
}

/** Stands where a photo has no feature hash. A similarity of 0 reads "0.000". */
const nothingToCompare = '0';

/** Also for a change of the thresholds, when nothing but the three decimals is known any more. */
export function chooseBorderColor(
  { type, value }: Pick<SelectedSmartPhoto, 'type' | 'value'>,
  thresholds: Thresholds,
  similarity = Number(value),
): BorderColor {
  if (value === nothingToCompare) return 'grey';
  if (type === 'similarityMain') return 'blue';
  if (similarity > Number(thresholds.duplicateThresholdOption)) return 'red';
  return similarity > Number(thresholds.similarityThresholdOption) ? 'yellow' : 'green';
}

/** `mainHash` and `hash` are undefined or empty for photos without a usable analysis. */
export function comparePhotos(
  photo: Pick<SelectedSmartPhoto, 'id' | 'type'>,
  hash: string | undefined,
  mainHash: string | undefined,
  thresholds: Thresholds,
): SelectedSmartPhoto {
  const similarity = hash && mainHash ? SimilarityUtil.calculateHammingDistance(mainHash, hash) : undefined;
  const value = similarity?.toFixed(3) ?? nothingToCompare;
  return { ...photo, value, borderColor: chooseBorderColor({ ...photo, value }, thresholds, similarity) };
}
