// Everything that has to be there before the project can run: its packages and sound settings.
import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { fail } from './console.mjs';
import { root, runStep } from './processes.mjs';

/** Compares the lock file with the list that npm writes once all packages are in place. */
function hasPackages() {
  const packagesIn = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  try {
    const installed = packagesIn('node_modules/.package-lock.json');
    return Object.entries(packagesIn('package-lock.json')).every(
      // Optional packages are for one kind of machine each; the first entry is the project itself.
      ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
    );
  } catch {
    return false;
  }
}

/** The app's configuration as `app.config.ts` makes it from the environment. */
export function readAppConfig() {
  const { getConfig } = createRequire(import.meta.url)('expo/config');
  try {
    return getConfig(root, { isPublicConfig: true, skipSDKVersionRequirement: true }).exp;
  } catch (error) {
    return fail(error.message.split('\n').at(-1));
  }
}

/** The browser build says nothing of pictures that aren't there; customers would see a broken one at every start. */
function requirePictures({ slug, icon }) {
  const commands = {
    [icon]: 'npx tsx tools/draw-brand-icons.ts',
    [`public/splash/${slug}.svg`]: 'npx vitest run src/ui/icons -u',
  };
  for (const [file, command] of Object.entries(commands)) {
    if (!existsSync(join(root, file))) fail(`The brand lacks ${file}. This draws it: ${command}`);
  }
}

export async function setUp() {
  if (!hasPackages()) {
    const isDone = await runStep('Installing packages', 'npm', [
      'ci',
      '--no-audit',
      '--no-fund',
      '--loglevel=error',
      '--fetch-retry-maxtimeout=10000',
    ]);
    if (!isDone) fail('The packages could not be installed. Check the network connection and run this again.');
  }
  requirePictures(readAppConfig());
}
