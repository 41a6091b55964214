const encodeSegment = (value: string | number): string => {
  // HTTP clients take these two for steps through the path, also when they are encoded.
  if (value === '.' || value === '..') throw new Error(`"${value}" cannot stand in a path`);
  return encodeURIComponent(value);
};

/** Builds a request path. Every inserted value stays one segment, whatever a person typed. */
export const path = (texts: TemplateStringsArray, ...values: readonly (string | number)[]): string =>
  texts.reduce((built, text, index) => built + encodeSegment(values[index - 1] ?? '') + text);
