// npm start [-- options of backend/main.ts]: builds the app for the browser and runs it with the local back end.
import { requirePort, startBackend } from './lib/backend.mjs';
import { buildWeb } from './lib/build.mjs';
import { fail, step } from './lib/console.mjs';
import { setUp } from './lib/setup.mjs';

await setUp();
const port = await requirePort('PORT', 4310);
const folder = await buildWeb();
const { address, child } = await step('Starting the local back end', () =>
  startBackend({ port, args: ['--app', folder, ...process.argv.slice(2)] }),
);

console.log(`\n  Open ${address}\n\n  Ctrl-C ends everything.`);
child.once('exit', () => fail('The local back end has ended.'));
