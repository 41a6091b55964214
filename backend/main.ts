// The local back end: tsx backend/main.ts [--port 4310] [--host 127.0.0.1] [--reset] [--app DIR] [--state DIR]
import { once } from 'node:events';
import { createServer } from 'node:http';
import { parseArgs } from 'node:util';
import { createBackend } from './createBackend';

async function start() {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '4310' },
      host: { type: 'string', default: '127.0.0.1' },
      reset: { type: 'boolean', default: false },
      app: { type: 'string' },
      state: { type: 'string' },
    },
  });
  const { port, host, app, reset } = values;
  // The port comes before the state, which another server may be using.
  const door = createServer().listen(Number(port), host);
  await once(door, 'listening');
  const { state = `.local/backend/${port}` } = values;
  const backend = createBackend({ stateFolder: state, reset, hasAutoCreations: true, ...(app && { appFolder: app }) });
  door.on('request', (request, response) => backend.emit('request', request, response));
  console.log(`Local back end: http://localhost:${port}`);
}

start().catch((error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? 'The port is in use.' : error.message);
  process.exit(1);
});
