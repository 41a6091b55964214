/** The fonts of `PROJECT_FONTS`; every text names them as that list does. */
export interface Fonts {
  /**
   * Settles when texts in these fonts are drawn and measured in their own faces. Never fails: what can't be had
   * in a few seconds is drawn in a plain face and changes when it arrives.
   */
  load(names: readonly string[]): Promise<void>;
}
