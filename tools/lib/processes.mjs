// Child processes of these commands. All run in the project's folder and end with us.
import './requireNode.mjs';
import { spawn } from 'node:child_process';
import { resolve } from 'node:path';
import { step } from './console.mjs';

export const root = resolve(import.meta.dirname, '..', '..');
const running = new Set();

/** Ends a child with everything that it started itself. */
function stop(child) {
  try {
    if (process.platform === 'win32') child.kill();
    else process.kill(-child.pid);
  } catch {
    // It has just ended by itself.
  }
}

export function start(command, args, { env = {}, ...options } = {}) {
  const child = spawn(command, args, {
    cwd: root,
    stdio: ['ignore', 'pipe', 'pipe'],
    // A group of its own, so that its children can be ended with it.
    detached: process.platform !== 'win32',
    shell: process.platform === 'win32',
    ...options,
    env: { ...process.env, ...env },
  });
  running.add(child);
  child.once('exit', () => running.delete(child));
  return child;
}

function run(command, args, options) {
  return new Promise((done) => {
    const child = start(command, args, options);
    let output = '';
    const collect = (chunk) => (output += chunk);
    child.stdout.on('data', collect);
    child.stderr.on('data', collect);
    child.once('error', ({ message }) => done({ isDone: false, output: message }));
    child.once('close', (code) => done({ isDone: code === 0, output }));
  });
}

/** Runs a command as one step and answers whether it succeeded. Only then is what it printed of no interest. */
export async function runStep(title, command, args, options) {
  const { isDone, output } = await step(title, () => run(command, args, options));
  if (!isDone) console.error(`\n${output.trim()}\n`);
  return isDone;
}

process.on('exit', () => running.forEach(stop));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, () => process.exit(signal === 'SIGINT' ? 130 : 143));
}
// npm hands a signal on to the shell between us, which ends without a word to its own child.
const parent = process.ppid;
setInterval(() => process.ppid !== parent && process.exit(143), 500).unref();
