// What these commands print: one line a step, with the time it took, and one line for what went wrong.

/** Prints the message as the only line of the failure and ends the process. */
export function fail(message) {
  console.error(`\n✗ ${message}`);
  process.exit(1);
}

/**
 * Runs `work` and shows that it goes on: a counter on a terminal, one line at start and end elsewhere. Work that failed
 * answers `isDone: false`.
 */
export async function step(title, work) {
  const start = Date.now();
  const seconds = () => Math.round((Date.now() - start) / 1000);
  const live = process.stdout.isTTY && !process.env.CI;
  const line = (text) => process.stdout.write(live ? `\r\u001b[K${text}` : `${text}\n`);
  line(`… ${title}`);
  const timer = live && setInterval(() => line(`… ${title} (${seconds()} s)`), 1000);
  try {
    const result = await work();
    line(`${result.isDone === false ? '✗' : '✓'} ${title}${seconds() ? ` (${seconds()} s)` : ''}`);
    return result;
  } finally {
    if (timer) clearInterval(timer);
    if (live) process.stdout.write('\n');
  }
}
