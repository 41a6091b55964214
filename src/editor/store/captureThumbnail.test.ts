/*
 * Checks which files remain once a picture has been drawn. A map behind a stubbed `caches` holds
 * them, and `showing` plays the view by writing a given text under the requested file name. Each
 * test then compares what the map still holds.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { CapturedView } from '@/editor/kinds/viewHandles';
import { captureThumbnail } from './captureThumbnail';

const files = new Map<string, string>();

beforeEach(() => {
  files.clear();
  const folder = {
    put: async (address: string, file: Response) => {
      // `showing` writes to the map directly, so this failure spares the drawing and hits only
      // what is written through `caches`.
      if (address.includes('no-room')) throw new Error('No room');
      files.set(address, await file.text());
    },
    match: async (address: string) => (files.has(address) ? new Response(files.get(address)) : undefined),
    delete: async (address: string) => files.delete(address),
  };
  vi.stubGlobal('caches', { open: async () => folder });
});

const showing = (picture: string): CapturedView => ({
  async capture({ fileName }) {
    const address = `/device-files/${fileName}.jpg`;
    files.set(address, picture);
    return address;
  },
});

test('each project gets its own picture when two are drawn at once, and no other file stays', async () => {
  await Promise.all(['mug', 'book'].map((id) => captureThumbnail(showing(id), id, true)));
  expect(Object.fromEntries(files)).toEqual({
    '/device-files/mug-thumbnail.jpg': 'mug',
    '/device-files/book-thumbnail.jpg': 'book',
  });
});

test.each([
  ['has no number', undefined, 'mug'],
  ['has a number that could name another file', '../mug', 'mug'],
  ['finds no room for its picture', 'no-room', 'mug'],
  ['is drawn as an empty file', 'mug', ''],
])('a project that %s leaves no file behind', async (_case, id, picture) => {
  // The temporary file has to go in each case: with nothing to copy it to, after a failed copy,
  // and when an empty drawing ends the work early.
  await captureThumbnail(showing(picture), id, true);
  expect([...files.keys()]).toEqual([]);
});

test('a picture that is to be sent stays as it is while the one in the list is replaced', async () => {
  // Without a refresh the file has a fixed name and stays; the second call draws under a random
  // one, so it can't overwrite the first.
  const sent = await captureThumbnail(showing('as saved'), 'mug', false);
  await captureThumbnail(showing('changed'), 'mug', true);
  expect(files.get(sent!.uri)).toBe('as saved');
});
