// The browser build of the app, made only when something that it is made of has changed.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fail } from './console.mjs';
import { root, runStep } from './processes.mjs';
import { readAppConfig } from './setup.mjs';
import { buildWorkers } from './worker.mjs';

const sources = [
  'index.ts',
  'src',
  'assets',
  'public',
  'bench/empty-app',
  'e2e/pages-app',
  'e2e/phone/metro.config.cjs',
  'metro.config.js',
  'babel.config.js',
  'package-lock.json',
  'tsconfig.json',
];

function* filesUnder(path) {
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) yield path;
  else for (const name of readdirSync(path).sort()) yield* filesUnder(join(path, name));
}

function fingerprint(env) {
  const inlined = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const hash = createHash('sha256').update(JSON.stringify([readAppConfig(), inlined, env]));
  for (const source of sources) {
    for (const file of filesUnder(join(root, source))) {
      if (/\.test\.tsx?$/.test(file)) continue;
      hash.update(relative(root, file)).update(readFileSync(file));
    }
  }
  return hash.digest('hex');
}

export const expoEnv = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };

/** Each brand has a folder of its own, so that a server goes on with its brand while another one is built. */
const brandFolder = () => (process.env.FLAVOR ? `dist-${process.env.FLAVOR}` : 'dist');

/** Builds the app into `folder` (below the project) with these options of `expo export` and answers the folder's path. */
async function build({ folder, options, env, title }) {
  const target = join(root, folder);
  const stamp = join(root, '.local', 'builds', folder);
  const wanted = fingerprint(env);
  if (existsSync(target) && existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return target;

  rmSync(stamp, { force: true });
  const args = ['expo', 'export', ...options, '--output-dir', folder];
  if (!(await runStep(title, 'npx', args, { env: { ...expoEnv, ...env } }))) fail('The app could not be built.');
  mkdirSync(dirname(stamp), { recursive: true });
  writeFileSync(stamp, wanted);
  return target;
}

export async function buildWeb({ folder = brandFolder(), env = {}, title = 'Building the app for the browser' } = {}) {
  await buildWorkers();
  return build({ folder, options: ['-p', 'web'], env, title });
}

/** The gallery of pages as an app of its own: the shipped one doesn't contain it. */
export const buildPagesApp = () =>
  buildWeb({
    folder: 'dist-pages',
    env: { APP_ROOT: 'e2e/pages-app' },
    title: 'Building the pages of the sample products',
  });

/** The bundles of both phone systems as the tests run them: readable, and without a second JavaScript engine. */
export const buildPhones = () =>
  build({
    folder: 'dist-phones',
    options: ['-p', 'ios', '-p', 'android', '--dev', '--no-minify', '--no-bytecode'],
    env: { NODE_ENV: 'development', EXPO_OVERRIDE_METRO_CONFIG: 'e2e/phone/metro.config.cjs' },
    title: 'Building both phone bundles for the tests',
  });
