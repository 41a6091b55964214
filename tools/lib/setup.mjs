// Everything that has to be there before the project can run: the right Node.js and the packages.
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fail, step } from './console.mjs';
import { run } from './processes.mjs';

export const root = resolve(import.meta.dirname, '..', '..');
const oldestNode = [20, 19, 4];

function checkNode() {
  const version = process.versions.node.split('.').map(Number);
  const difference = version.map((part, index) => part - oldestNode[index]).find((part) => part !== 0) ?? 0;
  if (difference < 0) {
    fail(
      `Node.js ${process.versions.node} is too old. Install version ${oldestNode.join('.')} or newer and run this again.`,
    );
  }
}

/** Installs the packages when there are none or when the lock file has changed since. */
async function installPackages() {
  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const stamp = join(root, 'node_modules', '.installed-lock');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  const { code, output } = await step('Installing packages', () =>
    run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { cwd: root }),
  );
  if (code !== 0) {
    console.error(output.trim());
    fail(
      'The packages could not be installed. Check the network connection (the reason stands above) and run this again.',
    );
  }
  writeFileSync(stamp, lock);
}

export async function setUp() {
  checkNode();
  await installPackages();
}
