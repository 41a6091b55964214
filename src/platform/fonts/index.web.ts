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
