/** Builds a request path. Every inserted value stays one segment, whatever a person typed. */
export const path = (texts: TemplateStringsArray, ...values: readonly (string | number)[]): string =>
  texts.reduce((built, text, index) => built + encodeURIComponent(values[index - 1] ?? '') + text);
