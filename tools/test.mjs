// npm test: every check and every test of the project. Its last line sums them up.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { buildPagesApp, buildPhones, buildWeb, expoEnv } from './lib/build.mjs';
import { findChromium } from './lib/chromium.mjs';
import { root, runStep } from './lib/processes.mjs';
import { setUp } from './lib/setup.mjs';

const results = join(root, '.local', 'test-results');
const total = { passed: 0, failed: 0, skipped: 0 };

/** A check without tests of its own counts as one. */
async function check(title, command, args, options) {
  const isDone = await runStep(title, command, args, options);
  total[isDone ? 'passed' : 'failed'] += 1;
}

async function testRun(title, name, args, options) {
  const file = join(results, `${name}.json`);
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`];
  const isDone = await runStep(title, 'npx', ['vitest', 'run', ...reporters, ...args], options);
  let counts = { numPassedTests: 0, numFailedTests: 0, numPendingTests: 0, numTodoTests: 0 };
  try {
    counts = JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    // The runner ended before it could write; its exit code tells.
  }
  total.passed += counts.numPassedTests;
  total.skipped += counts.numPendingTests + counts.numTodoTests;
  // A file that could not be loaded fails the run without a failed test.
  total.failed += isDone ? 0 : Math.max(1, counts.numFailedTests);
}

// The tests look for the texts of the first brand.
delete process.env.FLAVOR;
await setUp();
const chromium = await findChromium();
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

await check('Formatting', 'npx', ['oxfmt', '--check']);
await check('Lint', 'npx', ['oxlint']);
await check('Types', 'npm', ['run', 'types'], { env: expoEnv });
await testRun('Unit and component tests', 'unit', []);
await check(
  'Bundles of both phone systems',
  'npx',
  ['expo', 'export', '-p', 'android', '-p', 'ios', '--no-bytecode', '--output-dir', 'dist-native'],
  { env: expoEnv },
);
const folder = await buildWeb();
const pagesFolder = await buildPagesApp();
const phonesFolder = await buildPhones();
await testRun('Browser and phone tests', 'browser', ['--config', 'vitest.e2e.config.mts'], {
  env: { CHROMIUM: chromium, APP_FOLDER: folder, PAGES_APP_FOLDER: pagesFolder, PHONES_FOLDER: phonesFolder },
});

const { passed, failed, skipped } = total;
console.log(`\n${passed} passed, ${failed} failed${skipped ? `, ${skipped} skipped` : ''}`);
process.exit(failed ? 1 : 0);
