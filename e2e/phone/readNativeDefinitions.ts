/*
 * Finds by regular expressions, without compiling anything, which functions, values, view
 * properties, events and classes Expo's native modules declare. Source files are collected per
 * system, each is cut down to its module definition, classes are taken out of that, and the rest
 * is searched for the declaring words.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { PhoneSystem } from './readBundle';

interface Members {
  readonly functions: readonly string[];
  readonly asyncFunctions: readonly string[];
  readonly values: readonly string[];
}

export interface NativeDefinition extends Members {
  readonly name: string;
  readonly viewProps: readonly string[];
  readonly events: readonly string[];
  readonly classes: Readonly<Record<string, Members>>;
}

const languages = { ios: '.swift', android: '.kt' };
/**
 * The word boundary keeps `Function` from also matching inside `AsyncFunction`. Type arguments may
 * stand between: `AsyncFunction<Int>("load")` gives "load".
 */
const names = (source: string, word: string) =>
  Array.from(source.matchAll(new RegExp(`\\b(?:${word})(?:<[^("]*>)?\\(\\s*"(\\w+)"`, 'g')), ([, name]) => name!);

const readMembers = (source: string): Members => ({
  functions: names(source, 'Function'),
  asyncFunctions: names(source, 'AsyncFunction'),
  values: names(source, 'Constant|Property'),
});

/** Takes the blocks `Class(…) { … }` out of a definition. */
function splitClasses(source: string) {
  const classes: Record<string, Members> = {};
  let rest = source;
  for (;;) {
    const start = /\bClass(?:<[^("]*>)?\(\s*(?:"(\w+)"|(\w+))[^{]*\{/.exec(rest);
    if (!start) return { rest, classes };
    let end = start.index + start[0].length;
    // The match has already consumed the opening brace, so depth starts at 1 and the block ends
    // where it falls to 0.
    for (let depth = 1; depth > 0 && end < rest.length; end += 1) {
      if (rest[end] === '{') depth += 1;
      if (rest[end] === '}') depth -= 1;
    }
    classes[(start[1] ?? start[2])!] = readMembers(rest.slice(start.index, end));
    rest = rest.slice(0, start.index) + rest.slice(end);
  }
}

function readModule(source: string): NativeDefinition | undefined {
  const definition = source.split(/\bModuleDefinition\s*\{/)[1];
  if (!definition) return undefined;
  const [, name, constant] = /\bName\(\s*(?:"(\w+)"|(\w+))\s*\)/.exec(definition) ?? [];
  // A name given as a constant, as in `Name(NAME)`, is looked up in the whole source, since `val
  // NAME = "…"` may stand before the definition.
  const moduleName = name ?? new RegExp(`val ${constant}\\s*=\\s*"(\\w+)"`).exec(source)?.[1];
  if (!moduleName) return undefined;
  // Classes go first, or their functions would count as the module's own.
  const { rest, classes } = splitClasses(definition);
  // `Events("onLoad", "onError")` gives both words, as each stands right before a closing quote.
  const events = Array.from(rest.matchAll(/\bEvents\(([^)]*)\)/g), ([, list]) => list!.match(/\w+(?=")/g) ?? []);
  return { name: moduleName, ...readMembers(rest), viewProps: names(rest, 'Prop'), events: events.flat(), classes };
}

/** What each Expo module offers on a phone system, by its name: read from the Swift or Kotlin sources that phones run. */
export function readNativeDefinitions(system: PhoneSystem): ReadonlyMap<string, NativeDefinition> {
  const folders = readdirSync('node_modules')
    .filter((name) => name.startsWith('expo'))
    .map((name) => join('node_modules', name, system))
    .filter(existsSync);
  const files = folders.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => file.endsWith(languages[system]) && !/(^|[\\/])(\w*Tests?|androidTest)[\\/]/i.test(file))
      .map((file) => join(folder, file)),
  );
  const modules = files.flatMap((file) => readModule(readFileSync(file, 'utf8')) ?? []);
  return new Map(modules.map((one) => [one.name, one]));
}
