import { beforeEach, expect, test, vi } from 'vitest';
import { withFile } from './withFile';

const files = vi.hoisted(() => new Set<string>());

vi.mock('expo-file-system', () => ({
  Paths: { cache: 'cache' },
  File: class {
    readonly uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    get exists() {
      return files.has(this.uri);
    }
    delete() {
      files.delete(this.uri);
    }
  },
}));
vi.mock('expo-file-system/legacy', () => ({
  async copyAsync({ from, to }: { from: string; to: string }) {
    files.add(to);
    if (from === 'ph://too-large') throw new Error('There is no space left.');
  },
}));

beforeEach(() => files.clear());

test("a photo in an iPhone's library is opened as a copy, of which nothing stays", async () => {
  const seen = await withFile('ph://1/L0/001', ({ uri, exists }) => ({ uri, exists }));
  expect(seen).toEqual({ uri: expect.stringMatching(/^cache\//), exists: true });
  const failure = new Error('The line broke.');
  await expect(withFile('ph://1/L0/001', () => Promise.reject(failure))).rejects.toBe(failure);
  await expect(withFile('ph://too-large', () => 'opened')).rejects.toThrow('no space');
  expect(files).toEqual(new Set());
});

test('any other file is opened where it lies, and stays', async () => {
  files.add('file:///photo.jpg');
  expect(await withFile('file:///photo.jpg', ({ uri }) => uri)).toBe('file:///photo.jpg');
  expect(files.size).toBe(1);
});
