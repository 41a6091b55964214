import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { State } from './State';

const folder = mkdtempSync(join(tmpdir(), 'state-'));
const file = join(folder, 'state.json');
afterAll(() => rmSync(folder, { recursive: true }));
const start = (reset = false) => new State(folder, (data) => void (data.lastId = 5), reset);

test('the state survives a restart; a damaged file stays as it is until a reset is asked for', () => {
  start().nextId();
  expect(start().data.lastId).toBe(6);

  const damaged = readFileSync(file, 'utf8').slice(0, -9);
  writeFileSync(file, damaged);
  expect(() => start()).toThrow(`${file} is damaged. To begin anew: npm start -- --reset`);
  expect(readFileSync(file, 'utf8')).toBe(damaged);
  expect(start(true).data.lastId).toBe(5);
});
