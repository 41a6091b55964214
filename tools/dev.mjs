// npm run dev: the app with hot reload, beside the local back end on a port of its own.
import { requireFreePort, startBackend } from './lib/backend.mjs';
import { expoEnv } from './lib/build.mjs';
import { step } from './lib/console.mjs';
import { start } from './lib/processes.mjs';
import { root, setUp } from './lib/setup.mjs';
import { buildPhotoWorker } from './lib/worker.mjs';

const backendPort = Number(process.env.BACKEND_PORT ?? 4310);
const port = Number(process.env.PORT ?? 8081);

await setUp();
await requireFreePort(backendPort, 'BACKEND_PORT');
await requireFreePort(port);
await buildPhotoWorker();
const { address } = await step('Starting the local back end', () => startBackend({ port: backendPort }));

const { CI: _, ...env } = expoEnv;
const bundler = start('npx', ['expo', 'start', '--web', '--port', String(port)], {
  cwd: root,
  stdio: 'inherit',
  env: { ...env, BROWSER: 'none', BACKEND_ORIGIN: address },
});
bundler.once('exit', (code) => process.exit(code ?? 0));
