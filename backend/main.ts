// The local back end: tsx backend/main.ts [--port 4310] [--host 127.0.0.1] [--reset] [--app DIR] [--state DIR]
import { parseArgs } from 'node:util';
import { createBackend } from './createBackend';

const portTaken = 98;

function end(message: string, code = 1): never {
  console.error(message);
  process.exit(code);
}

function start() {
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
  // Two servers at once must not write over each other's state.
  const { state = `.local/backend/${port}` } = values;
  const server = createBackend({ stateFolder: state, reset, ...(app && { appFolder: app }) });
  server.once('error', (error: NodeJS.ErrnoException) => {
    if (error.code === 'EADDRINUSE') end(`Port ${port} is in use.`, portTaken);
    end(error.message);
  });
  server.listen(Number(port), host, () => console.log(`Local back end: http://localhost:${port}`));
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => process.exit(0));
}

try {
  start();
} catch (error) {
  end(error instanceof Error ? error.message : String(error));
}
