// Finds the Chromium that the browser tests and measurements use; on Debian, root gets it installed.
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fail } from './console.mjs';
import { runStep } from './processes.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];

function onPath() {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    const found = names.map((name) => join(folder, name)).find(existsSync);
    if (found) return found;
  }
  return undefined;
}

async function installFromDebian() {
  const env = { DEBIAN_FRONTEND: 'noninteractive' };
  await runStep('Asking Debian for its packages', 'apt-get', ['update', '-qq'], { env });
  await runStep('Installing Chromium', 'apt-get', ['install', '-y', '-qq', 'chromium'], { env });
  return onPath();
}

export async function findChromium() {
  const set = process.env.CHROMIUM;
  if (set) return existsSync(set) ? set : fail(`CHROMIUM names "${set}", and there is no such file.`);
  const found =
    onPath() ?? (existsSync('/etc/debian_version') && process.getuid?.() === 0 ? await installFromDebian() : undefined);
  return (
    found ??
    fail(
      'The browser tests need Chromium. Install it (on Debian: apt-get install chromium) or set CHROMIUM to its path.',
    )
  );
}
