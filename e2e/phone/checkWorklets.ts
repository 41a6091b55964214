// Phones run animations in a second JavaScript engine. A function goes there as text with a copy of what it uses; here
// all run in one engine, so that what can't be copied has to be found by looking.
import { readFileSync } from 'node:fs';
import type { PhoneGlobal, Report, Worklet } from './createEngine';

/** Runs before the app and collects its worklets. */
export const collectWorklets = `
globalThis.worklets = [];
Object.defineProperty(Function.prototype, '__workletHash', {
  set(value) {
    Object.defineProperty(this, '__workletHash', { value, configurable: true });
    globalThis.worklets.push(this);
  },
});`;

const copied = /^(Array|Map|Set|RegExp|\w*Error|ArrayBuffer|\w+Array)$/;
const isPlain = (value: object) => {
  const prototype = Object.getPrototypeOf(value);
  return !prototype || !Object.getPrototypeOf(prototype);
};

/** What is wrong with a value that a worklet uses under the name `path`. */
function findFault(
  value: unknown,
  path: string,
  code: string,
  isOfLibrary: (value: unknown) => boolean,
): string | undefined {
  if (typeof value === 'function') {
    const call = new RegExp(`(?<![\\w.$])${path.replace(/[.$[\]]/g, '\\$&')}\\(`);
    const isFault = !(value as Partial<Worklet>).__workletHash && !isOfLibrary(value) && call.test(code);
    return isFault ? `calls "${path}", which is no worklet` : undefined;
  }
  if (typeof value !== 'object' || value === null) return undefined;
  if (path.length > 1000) return `uses "${path.slice(0, 50)}…", which contains itself`;
  if ('_isReanimatedSharedValue' in value) {
    return findFault((value as { value?: unknown }).value, `${path}.value`, code, isOfLibrary);
  }
  if (!isPlain(value) && !copied.test(value.constructor?.name)) {
    return `uses "${path}", and a ${value.constructor?.name} can't be copied`;
  }
  for (const [key, part] of Object.entries(value)) {
    const fault = findFault(part, `${path}.${key}`, code, isOfLibrary);
    if (fault) return fault;
  }
  return undefined;
}

/** The compiler can't tell that the callbacks of such gestures run where they were made. */
const staysHere = (file: string) => readFileSync(file, 'utf8').includes('.runOnJS(true)');

/** Looks at the worklets that the app has made since the last call. */
export function checkWorklets(global: PhoneGlobal, load: (path: string) => object, report: Report): void {
  const made = global.worklets.splice(0);
  if (!made.length) return;
  const libraries = ['react-native-worklets', 'react-native-reanimated'];
  const exported = new Set(libraries.flatMap((name) => Object.values(load(`node_modules/${name}/src/index.ts`))));
  for (const { __closure: closure, __initData: source } of made) {
    if (!source || source.location.includes('node_modules')) continue;
    for (const [name, value] of Object.entries(closure)) {
      const fault = findFault(value, name, source.code, (one) => exported.has(one));
      if (!fault || staysHere(source.location)) continue;
      report('closure', `A worklet of ${source.location} ${fault}:\n${source.code.slice(0, 300)}`);
    }
  }
}
