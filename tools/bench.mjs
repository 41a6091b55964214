// npm run bench [-- part of a file's name]: measures the app and prints one table. It fails no build.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { buildPagesApp, buildWeb } from './lib/build.mjs';
import { findChromium } from './lib/chromium.mjs';
import { fail } from './lib/console.mjs';
import { root, runStep } from './lib/processes.mjs';
import { setUp } from './lib/setup.mjs';

// The measurements look for the texts of the first brand.
delete process.env.FLAVOR;
await setUp();
const chromium = await findChromium();
const folder = await buildWeb();
const pagesFolder = await buildPagesApp();
const emptyFolder = await buildWeb({
  folder: 'dist-empty',
  env: { APP_ROOT: 'bench/empty-app' },
  title: 'Building an empty app to compare with',
});

const file = join(root, '.local', 'bench', 'rows.jsonl');
rmSync(file, { force: true });
mkdirSync(dirname(file), { recursive: true });
const args = ['vitest', 'run', '--config', 'vitest.bench.config.mts', ...process.argv.slice(2)];
const isDone = await runStep('Measuring', 'npx', args, {
  env: {
    BENCH_ROWS: file,
    CHROMIUM: chromium,
    APP_FOLDER: folder,
    PAGES_APP_FOLDER: pagesFolder,
    EMPTY_APP_FOLDER: emptyFolder,
  },
});

let rows = [];
try {
  rows = readFileSync(file, 'utf8')
    .trim()
    .split('\n')
    .map((line) => JSON.parse(line));
} catch {
  fail('Nothing was measured.');
}
const number = (value) => (value >= 100 ? Math.round(value) : Number(value.toPrecision(3)));
const cells = rows.map(({ operation, figure, comparedWith, reference, unit = 'ms', limit }) => [
  operation,
  `${number(figure)} ${unit}`,
  `${comparedWith}: ${number(reference)} ${unit}`,
  `${number(figure / reference)} ×`,
  `${limit} ×${figure / reference > limit ? '  over' : ''}`,
]);
const table = [['Operation', 'Figure', 'Compared with', 'Ratio', 'Limit'], ...cells];
const widths = table[0].map((_, column) => Math.max(...table.map((line) => line[column].length)));
console.log(`\n${table.map((line) => line.map((cell, column) => cell.padEnd(widths[column])).join('  ')).join('\n')}`);
process.exit(isDone ? 0 : 1);
