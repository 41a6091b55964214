/** Nothing for a text that is no whole address. Phones lack `URL.parse` and `URL.canParse`. */
export function parseUrl(text: string): URL | undefined {
  try {
    return new URL(text);
  } catch {
    return undefined;
  }
}
