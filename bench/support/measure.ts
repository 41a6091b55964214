import { appendFileSync } from 'node:fs';
import { test } from 'vitest';

/** The median time of one call in milliseconds, after a warm-up. `prepare` runs before each call and is not measured. */
export async function median(work: () => unknown, runs = 21, prepare?: () => void): Promise<number> {
  const times: number[] = [];
  for (let run = -5; run < runs; run += 1) {
    prepare?.();
    const start = performance.now();
    await work();
    if (run >= 0) times.push(performance.now() - start);
  }
  return times.sort((a, b) => a - b)[Math.floor(runs / 2)] ?? Number.NaN;
}

export interface Row {
  readonly operation: string;
  /** Both in the same unit; `unit` is printed behind them. */
  readonly figure: number;
  readonly comparedWith: string;
  readonly reference: number;
  readonly unit?: string;
  /** How many times the reference the figure may be. */
  readonly limit: number;
}

/** One row of the table that `npm run bench` prints. It reports; it fails no build. */
export function row(name: string, measure: () => Promise<Omit<Row, 'operation'>> | Omit<Row, 'operation'>): void {
  test(name, async () => {
    const result: Row = { operation: name, ...(await measure()) };
    const file = process.env.BENCH_ROWS;
    if (file) appendFileSync(file, `${JSON.stringify(result)}\n`);
    else console.table([result]);
  });
}
