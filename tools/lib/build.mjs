// The browser build of the app, made only when something that it is made of has changed.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fail, step } from './console.mjs';
import { run } from './processes.mjs';
import { root } from './setup.mjs';
import { buildPhotoWorker } from './worker.mjs';

const sources = [
  'src',
  'assets',
  'public',
  'app.config.ts',
  'metro.config.js',
  'babel.config.js',
  'package-lock.json',
  'tsconfig.json',
];

/** The settings of app.config.ts that the environment may hold, with the brand among them. */
const settings = () =>
  Object.entries(process.env).filter(([name]) =>
    /^(FLAVOR|PROFILE|DEFAULT_REGION|EXPO_PUBLIC_.*|.*_(URL|ID|KEY|HOST))$/.test(name),
  );

function* filesUnder(path) {
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) yield path;
  else for (const name of readdirSync(path).sort()) yield* filesUnder(join(path, name));
}

function fingerprint(env) {
  const hash = createHash('sha256').update(JSON.stringify([settings(), env]));
  for (const source of sources) {
    for (const file of filesUnder(join(root, source))) {
      if (/\.test\.tsx?$/.test(file)) continue;
      hash.update(relative(root, file)).update(readFileSync(file));
    }
  }
  return hash.digest('hex');
}

export const expoEnv = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };

/** Builds the app for the browser into `folder` (below the project) and answers the folder's path. */
export async function buildWeb({ folder = 'dist', env = {}, title = 'Building the app for the browser' } = {}) {
  await buildPhotoWorker();
  const target = join(root, folder);
  const stamp = join(root, '.local', 'builds', folder);
  const wanted = fingerprint(env);
  if (existsSync(join(target, 'index.html')) && existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted)
    return target;

  rmSync(stamp, { force: true });
  const { code, output } = await step(title, () =>
    run('npx', ['expo', 'export', '-p', 'web', '--output-dir', folder], { cwd: root, env: { ...expoEnv, ...env } }),
  );
  if (code !== 0) {
    console.error(output.trim());
    fail('The app could not be built; the reason stands above.');
  }
  mkdirSync(dirname(stamp), { recursive: true });
  writeFileSync(stamp, wanted);
  return target;
}
