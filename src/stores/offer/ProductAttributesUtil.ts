export const ProductAttributesUtil = {
  /** Puts `replacement` in place of every text between two tags and keeps the tags. */
  replaceTextPreserveStyles(text: string, replacement: string): string {
    if (!/[<>]/.test(text)) return replacement;
    // A function, since a "$" in a replacement text has a meaning of its own.
    return text.replace(/>[^<]*</g, () => `>${replacement}<`);
  },
};
