import { readFileSync } from 'node:fs';
import { join } from 'node:path';

export type PhoneSystem = 'ios' | 'android';

/**
 * Phones run animations in a second JavaScript engine. Without one, Reanimated has to take the way that it has for
 * browsers, and to ask nobody for the styles at which native animations have ended.
 */
const replacements = [
  [/(?<=\bSHOULD_BE_USE_WEB = )[^;]+/g, 'true'],
  [/(?<=\bgetSettledUpdates\(\) \{\s*)throw [^;]+/g, 'return []'],
] as const;

function makeReplacements(code: string): string {
  return replacements.reduce((text, [pattern, replacement]) => {
    const places = text.match(pattern)?.length ?? 0;
    if (places !== 1) throw new Error(`The bundle has ${places} places for the replacement ${pattern} instead of one.`);
    return text.replace(pattern, replacement);
  }, code);
}

/** Reads the app's bundle. Its modules are known by their paths from the project's root. */
export function readBundle(folder: string, system: PhoneSystem) {
  const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
  const code = makeReplacements(readFileSync(join(folder, fileMetadata[system].bundle), 'utf8'));
  const ids = new Map<string, number>();
  const ends: { line: number; path: string }[] = [];
  code.split('\n').forEach((line, index) => {
    const [, id, path] = /^},(\d+),\[.*\],"([^"]+)"\);$/.exec(line) ?? [];
    if (!path) return;
    ids.set(path, Number(id));
    ends.push({ line: index + 1, path });
  });
  const moduleAt = (line: number) => ends.find((end) => end.line >= line)?.path ?? 'the start of the bundle';
  return {
    code,
    /** For the engine. Lines of a stack begin with it until `nameModules` has named the modules they lie in. */
    name: 'phone.bundle',
    idOf(path: string): number {
      const id = ids.get(path);
      if (id === undefined) throw new Error(`The bundle has no module ${path}.`);
      return id;
    },
    nameModules: (text: string) => text.replace(/\bphone\.bundle:(\d+):\d+/g, (_, line) => moduleAt(Number(line))),
  };
}
