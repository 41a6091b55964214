/** In which order the smart photo list shows its photos. */
export const DebugSmartSortMode = { TIME: 'time', SCORE: 'score', SIMILARITY: 'similarity' } as const;

export type DebugSmartSortMode = (typeof DebugSmartSortMode)[keyof typeof DebugSmartSortMode];

interface Option<Value> {
  /** Under which it is stored. */
  readonly key: string;
  readonly initial: Value;
}

const option = <Value>(key: string, initial: Value): Option<Value> => ({ key, initial });

export const switches = {
  // What the list holds
  photosLimitOption: option<boolean>('debug_option_photos_limit', true),
  analyzingOption: option<boolean>('debug_option_analyzing_photo', true),
  filterUtilitiesOption: option<boolean>('debug_option_filter_utilities', false),
  // What its tiles show
  showScoringOption: option<boolean>('debug_option_show_scoring', true),
  markUtilitiesOption: option<boolean>('debug_option_mark_utilities', true),
  showClassificationOption: option<boolean>('debug_option_show_classification', false),
  showAnalysisDebugOption: option<boolean>('debug_option_show_analysis_debug', false),
  showSimilarityOption: option<boolean>('debug_option_show_similarity', true),
};

/** Texts, as they are typed. Just below 0.9 and 0.75, which so exceed them. */
export const thresholds = {
  duplicateThresholdOption: option('debug_option_duplicate_threshold', '0.8999'),
  similarityThresholdOption: option('debug_option_similarity_threshold', '0.7499'),
};

export const sortMode = option<DebugSmartSortMode>('debug_option_sort_mode', DebugSmartSortMode.TIME);

export type SwitchName = keyof typeof switches;
export type ThresholdName = keyof typeof thresholds;

export const switchNames = Object.keys(switches) as SwitchName[];
export const thresholdNames = Object.keys(thresholds) as ThresholdName[];
