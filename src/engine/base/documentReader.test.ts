import { describe, expect, test } from 'vitest';
import { AFDataObject } from './AFDataObject';
import { AFRect } from './AFRect';
import { AFSize } from './AFSize';
import { BindArray } from './BindArray';
import { BindUtil } from './BindUtil';
import { ClassRegistry } from './ClassRegistry';

class Page extends AFDataObject {
  static className = 'TestPage';

  id = 'new page';
  edges = new BindArray<{ name: string }>([], 'name');
  size = new AFSize(1, 2);
  title = '';
  selected = false;
  settings: Record<string, unknown> = {};

  constructor() {
    super();
    this.markAsNonSerializable('selected');
    this.setSerializableName('title', 'caption');
  }

  get area(): number {
    return this.size.width * this.size.height;
  }

  get heading(): string {
    return this.title;
  }

  set heading(text: string) {
    this.title = text;
  }

  turn(): string {
    return 'turned';
  }
}

class Book extends AFDataObject {
  static className = 'TestBook';
  static recordClasses = { pages: Page };

  pages = new BindArray<Page>();
  hooks: string[] = [];

  constructor() {
    super();
    this.markAsNonSerializable('hooks');
  }

  static __initAfterDeserialization(book: Book, source: Readonly<Record<string, unknown>>): void {
    book.hooks = [`${book.pages.length} pages`, `shelf ${'shelf' in source}`];
  }
}

class Album extends Book {
  static className = 'TestAlbum';
}

for (const dataClass of [Page, Album, Book]) ClassRegistry.initClass(dataClass);
ClassRegistry.registerClassByName(AFSize, 'Size');
ClassRegistry.registerClassByName(AFRect, 'Rect');

const read = <T>(stored: unknown): T => BindUtil.deserialize<T>(JSON.stringify(stored));

test('a document is written back to the text that it was read from, unknown keys and types included', () => {
  const text =
    '{"__type":"TestAlbum","pages":[{"__type":"TestPage","id":"p","edges":[{"name":"left"}],' +
    '"size":{"__type":"AFSize","width":3,"height":4},"caption":"Sea","settings":{"a":[1,null]},"safeAreaStyle":{"x":1}},' +
    '{"__type":"TestFoldout","id":"f","edges":[],"size":null,"caption":"","settings":{},"folds":2}],' +
    '"cover":{"__type":"TestCover","spine":[{"__type":"Size","width":1,"height":1}]}}';
  const album = BindUtil.deserialize<Album & { cover: object }>(text);

  expect(JSON.stringify(album)).toBe(text);
  expect(album.pages.get(0)!.title).toBe('Sea');
  expect(album.pages.get(0)!.size).toBeInstanceOf(AFSize);
  expect(album.pages.get(0)!.edges.getByKey('left')).toEqual({ name: 'left' });
  expect(album.pages.get(1)).toBeInstanceOf(Page);
});

test('a hook runs after the nested objects are complete, serves subclasses and sees the stored record', () => {
  expect(read<Album>({ __type: 'TestAlbum', pages: [{ __type: 'TestPage' }], shelf: 1 }).hooks).toEqual([
    '1 pages',
    'shelf true',
  ]);
});

test('an absent key, or one without a value, leaves the default', () => {
  const page = BindUtil.initDeserializedObject<Page>({ __type: 'TestPage', id: undefined, edges: undefined });
  expect(page.id).toBe('new page');
  expect(page.edges.length).toBe(0);
});

test('a record without a type fills the object that the field starts with', () => {
  const { size } = read<Page>({ __type: 'TestPage', size: { width: 9 } });
  expect(size).toBeInstanceOf(AFSize);
  expect([size.width, size.height]).toEqual([9, 2]);
});

test('records are appended to a target list in order', () => {
  const list = new BindArray<Page>([new Page()]);
  BindUtil.initDeserializedObject(
    [
      { __type: 'TestPage', id: 'a' },
      { __type: 'TestPage', id: 'b' },
    ],
    list,
  );
  expect(list.pluck('id')).toEqual(['new page', 'a', 'b']);
});

describe('a hostile document', () => {
  test('reaches neither prototypes, methods, read-only accessors nor bookkeeping', () => {
    const page = BindUtil.deserialize<Page & { polluted?: boolean }>(
      '{"__type":"TestPage","__proto__":{"polluted":true},"constructor":5,"toJSON":1,"turn":2,"area":3,"heading":"Sun",' +
        '"__nonSerializableFields":[],"__serializableName":{"id":"x"},"selected":true}',
    );
    expect(page).toBeInstanceOf(Page);
    expect(page.polluted).toBeUndefined();
    expect(page.area).toBe(2);
    expect(page.title).toBe('Sun');
    expect(page.selected).toBe(false);
    expect(page.turn()).toBe('turned');
    expect(Object.keys(JSON.parse(JSON.stringify(page)) as object)).toEqual([
      '__type',
      'id',
      'edges',
      'size',
      'caption',
      'settings',
    ]);
  });

  test('keeps "__proto__" in a plain map as data, in copies too', () => {
    const text = '{"__proto__":{"polluted":true},"toJSON":1,"constructor":2}';
    const map = BindUtil.deserialize<Record<string, unknown>>(text);
    expect(map.polluted).toBeUndefined();
    expect(JSON.stringify(map)).toBe(text);
    expect(JSON.stringify(BindUtil.cloneBindArray(new BindArray([map])))).toBe(`[${text}]`);
  });

  test.each(['constructor', 'toString', '__proto__', 5, null])('finds no class under the type %s', (type) => {
    const record = JSON.parse(JSON.stringify({ __type: type, a: 1 })) as object;
    expect(JSON.stringify(BindUtil.initDeserializedObject(record))).toBe(JSON.stringify(record));
  });

  test('can put nothing but lists in list fields, records among their elements and maps in maps', () => {
    expect(read<Book>({ __type: 'TestBook', pages: 5 }).pages.length).toBe(0);
    expect(read<Book>({ __type: 'TestBook', pages: [null, 5, [], { __type: 'Size' }, {}] }).pages.toArray()).toEqual([
      expect.any(Page),
      expect.any(Page),
    ]);
    expect(read<Page>({ __type: 'TestPage', size: [1] }).size.width).toBe(1);
    expect(read<Page>({ __type: 'TestPage', settings: [] }).settings).toEqual({});
    const settings = { __type: 'Size', width: 1 };
    expect(read<Page>({ __type: 'TestPage', settings }).settings).toStrictEqual(settings);
  });

  test.each(['[', '{"a":', '{"__type":"TestPage","a":'])(
    'ends in a clear error when it nests without end: %s',
    (open) => {
      const deep = open.repeat(5000) + '1' + (open === '[' ? ']' : '}').repeat(5000);
      expect(() => BindUtil.deserialize(deep)).toThrow('The document is nested too deeply');
    },
  );

  test('ends in a clear error when a short text asks for objects without end', () => {
    const pages = Array.from({ length: 200_000 }, () => ({}));
    expect(() => BindUtil.initDeserializedObject({ __type: 'TestBook', pages })).toThrow('too many objects');
    expect(read<Book>({ __type: 'TestBook', pages: [{}] }).pages.length).toBe(1);
  });
});
