/** The fonts of `PROJECT_FONTS`; every text names them as that list does. */
export interface Fonts {
  /**
   * Settles when texts in these fonts are drawn and measured in their own faces. Never fails: what can't be had
   * in a few seconds is drawn in a plain face and changes when it arrives.
   */
  load(names: readonly string[]): Promise<void>;
  /** The family for a text's style. What can't be had, or has no name, is drawn in the system's own face. */
  familyOf(name: string | undefined): string | undefined;
}
