import { expect, test, vi } from 'vitest';
import { array, boolean, id, type Infer, number, object, records, SchemaError, string } from './schema';

const PhotoSchema = object({ id, width: number, title: string.or('Untitled'), place: string.nullable().optional() });
const AlbumSchema = object({ name: string, cover: PhotoSchema, photos: records(PhotoSchema), tags: array(string) });

const photo = { id: 1, width: 30, title: 'Beach', extra: true };
const album: unknown = { name: 'Summer', cover: photo, photos: [photo], tags: ['sea'] };

test('a whole answer is read as the object that it is', () => {
  const read: Infer<typeof AlbumSchema> = AlbumSchema.read(album);
  expect(read).toEqual(album);
  expect(read.cover).toBe(photo);
  // @ts-expect-error the type has no such key
  expect(read.cover.height).toBeUndefined();
});

test('what can be done without costs only itself, and is told with its place', () => {
  const report = vi.fn<(issues: unknown) => void>();
  const read = AlbumSchema.read(
    { ...(album as object), cover: { id: 'a', width: 1 }, photos: [{}, photo, null] },
    report,
  );
  expect(read).toMatchObject({ cover: { title: 'Untitled' }, photos: [photo] });
  expect(report.mock.calls.flat(2)).toEqual([
    { path: ['photos', 0, 'id'], expected: 'id' },
    { path: ['photos', 0, 'width'], expected: 'number' },
    { path: ['photos', 2], expected: 'object' },
  ]);
});

test.each<[string, object, string]>([
  ['a missing key', { tags: undefined }, 'tags is no array'],
  ['a broken item of a plain list', { tags: ['sea', 4] }, 'tags.1 is no string'],
  ['a null where none may be', { cover: { ...photo, width: null } }, 'cover.width is no number'],
])('%s makes the answer useless', (_case, change, message) => {
  const read = () => AlbumSchema.read({ ...(album as object), ...change });
  expect(read).toThrow(SchemaError);
  expect(read).toThrow(message);
});

test('no answer at all can be allowed, and a page in its place cannot', () => {
  const schema = object({ isOpen: boolean }).orNothing();
  expect(['', null, undefined].map((answer) => schema.read(answer))).toEqual([undefined, undefined, undefined]);
  expect(() => schema.read('<html>')).toThrow('it is no object');
});
