// npm run dev [-- options of backend/main.ts]: the app with hot reload. Its server hands on what is for the back end.
import { requirePort, startBackend, waitForAnswer } from './lib/backend.mjs';
import { expoEnv } from './lib/build.mjs';
import { step } from './lib/console.mjs';
import { start } from './lib/processes.mjs';
import { setUp } from './lib/setup.mjs';
import { buildWorkers } from './lib/worker.mjs';

await setUp();
const port = await requirePort('PORT', 8081);
const backendPort = await requirePort('BACKEND_PORT', 4310);
await buildWorkers();
await step('Starting the local back end', () => startBackend({ port: backendPort, args: process.argv.slice(2) }));

const { CI: _, ...env } = expoEnv;
const bundler = start('npx', ['expo', 'start', '--web', '--port', String(port)], {
  stdio: 'inherit',
  env: {
    ...env,
    BROWSER: 'none',
    BACKEND_PORT: String(backendPort),
    // Otherwise it downloads a debugger for phones, and warns where it can't.
    EXPO_UNSTABLE_HEADLESS: '1',
    EXPO_NO_WEB_SETUP: '0',
  },
});
bundler.once('exit', (code) => process.exit(code ?? 0));

const address = `http://localhost:${port}`;
// Only the bundler's own status: the page itself would make it build the whole app.
if (await waitForAnswer(`${address}/status`, bundler)) {
  console.log(`\n  Open ${address}, or ${address}/kit for the components\n\n  Ctrl-C ends everything.\n`);
}
