// npm start: sets everything up, builds the app for the browser and runs it with the local back end.
import { startBackend, requireFreePort } from './lib/backend.mjs';
import { buildWeb } from './lib/build.mjs';
import { fail, step } from './lib/console.mjs';
import { setUp } from './lib/setup.mjs';

const port = Number(process.env.PORT ?? 4310);

await setUp();
await requireFreePort(port);
const folder = await buildWeb();
const { address, child } = await step('Starting the local back end', () =>
  startBackend({ port, args: ['--app', folder] }),
);

console.log(`\n  Open ${address}\n\n  Ctrl-C ends everything.`);
child.once('exit', () => fail('The local back end has ended.'));
