// Starts the local back end, which also serves the built app.
import { connect } from 'node:net';
import { join } from 'node:path';
import { fail } from './console.mjs';
import { root, start } from './processes.mjs';

const accepts = (host, port) =>
  new Promise((resolve) => {
    const probe = connect({ host, port }, () => {
      probe.destroy();
      resolve(true);
    });
    probe.once('error', () => resolve(false));
  });

/** A browser tries both addresses of "localhost", so another program at either would be in our way. */
const isTaken = async (port) => (await accepts('127.0.0.1', port)) || (await accepts('::1', port));

/** The port that the environment names under `setting`, once it is free. */
export async function requirePort(setting, usual) {
  const port = Number(process.env[setting] || usual);
  if (!Number.isInteger(port) || port < 1 || port > 65535) fail(`${setting} must be a port number from 1 to 65535.`);
  if (await isTaken(port)) {
    fail(`Port ${port} is in use. End the program that uses it, or choose another with ${setting}=${port + 1}.`);
  }
  return port;
}

const answers = (address) =>
  fetch(address).then(
    () => true,
    () => false,
  );

/** Answers whether the server that `child` runs has come up. */
export async function waitForAnswer(address, child) {
  for (let tries = 0; tries < 150 && child.exitCode === null; tries += 1) {
    if (await answers(address)) return true;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  return false;
}

/** Resolves when the server answers. Its errors are printed; a server that does not start ends this process. */
export async function startBackend({ port, args = [] }) {
  const server = [join(root, 'node_modules/tsx/dist/cli.mjs'), 'backend/main.ts', '--port', String(port), ...args];
  const child = start(process.execPath, server, { stdio: ['ignore', 'ignore', 'inherit'] });
  const address = `http://localhost:${port}`;
  if (await waitForAnswer(`${address}/control/health`, child)) return { address, child };
  if (child.exitCode !== null) return fail('The local back end did not start; the reason stands above.');
  return fail(
    `Nothing answers at ${address}. Choose the port with PORT=…, not with --port. For other machines, use --host 0.0.0.0.`,
  );
}
