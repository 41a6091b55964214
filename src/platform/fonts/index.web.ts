import { Utilities } from '@/common/Utilities';
import type { Fonts } from './types';

/** In milliseconds. */
const longestWait = 4000;

let isDeclared = false;

/** The browser fetches a declared font when the first text uses it. */
function declareAll(): void {
  if (isDeclared) return;
  isDeclared = true;
  // The bundler puts a table of the files' addresses in place of this call.
  const files = require.context('../../../assets/fonts', false, /\.(otf|ttf)$/);
  const rules = files.keys().map((file) => {
    const name = file.replace(/^\.\/|\.\w+$/g, '');
    // Every weight counts as covered, or the browser thickens a bold face once more where a text also asks for bold.
    return `@font-face{font-family:"${name}";src:url("${files<string>(file)}");font-weight:1 1000;font-display:swap}`;
  });
  const style = document.createElement('style');
  style.textContent = rules.join('\n');
  document.head.append(style);
  window.addEventListener('online', () => askAgain(style));
}

/** The browser gives a face up for good when its file could not be fetched; declared anew, it is a new one. */
function askAgain({ sheet }: HTMLStyleElement): void {
  if (!sheet) return;
  const withoutQuotes = (family: string) => family.replaceAll('"', '');
  const failed = new Set<string>();
  document.fonts.forEach(({ status, family }) => status === 'error' && failed.add(withoutQuotes(family)));
  [...sheet.cssRules].forEach((rule, index) => {
    if (!failed.has(withoutQuotes((rule as CSSFontFaceRule).style.getPropertyValue('font-family')))) return;
    sheet.deleteRule(index);
    sheet.insertRule(rule.cssText, index);
  });
}

/** Left to itself, the browser would take a face with serifs. */
const systemFaces = 'system-ui, -apple-system, "Segoe UI", Roboto, "Helvetica Neue", Arial, sans-serif';

export const fonts: Fonts = {
  async load(names) {
    declareAll();
    const arrived = Promise.allSettled(names.map((name) => document.fonts.load(`16px "${name}"`)));
    await Promise.race([arrived, Utilities.sleep(longestWait)]);
  },
  familyOf: (name) => (name ? `"${name}", ${systemFaces}` : systemFaces),
};
