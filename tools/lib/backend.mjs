// Starts the local back end, which also serves the built app.
import { createServer } from 'node:net';
import { join } from 'node:path';
import { fail } from './console.mjs';
import { start } from './processes.mjs';
import { root } from './setup.mjs';

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });

export async function requireFreePort(port, setting = 'PORT') {
  if (!Number.isInteger(port) || port < 1 || port > 65535) fail(`${setting} must be a port number from 1 to 65535.`);
  if (!(await isFree(port))) {
    fail(`Port ${port} is in use. End the program that uses it, or choose another: ${setting}=${port + 1} npm start`);
  }
}

const answers = (address) =>
  fetch(address).then(
    () => true,
    () => false,
  );

/** Resolves when the server answers; ends this process with the server's own words when it does not start. */
export async function startBackend({ port, args = [], env }) {
  const child = start(
    process.execPath,
    [join(root, 'node_modules/tsx/dist/cli.mjs'), 'backend/main.ts', '--port', String(port), ...args],
    {
      cwd: root,
      env,
    },
  );
  let output = '';
  child.stdout.on('data', (chunk) => (output += chunk));
  child.stderr.on('data', (chunk) => (output += chunk));
  const address = `http://localhost:${port}`;
  for (let tries = 0; tries < 150; tries += 1) {
    if (child.exitCode !== null) break;
    if (await answers(`${address}/control/health`)) return { address, child };
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  console.error(output.trim());
  return fail('The local back end did not start; the reason stands above.');
}
