import { readdirSync, readFileSync } from 'node:fs';
import { describe, expect, test } from 'vitest';
import { PROJECT_FONTS } from './projectFonts';

const letters = {
  Polish: 'ąćęłńóśźż',
  Czech: 'áčďéěíňóřšťúůýž',
  German: 'äöüß',
  French: 'àâæçèéêëîïôœùûü',
  Spanish: 'áéíñóúü¿¡',
  Italian: 'àèéìíòóùú',
  basic: 'abcdefghijklmnopqrstuvwxyz0123456789€$£%&@„“”‚‘’–…',
};
const texts = Object.values(letters).join('');
const needed = [...new Set((texts + texts.toUpperCase()).split(''))];

/** Where a table of the font file begins. */
function tableOf(file: Buffer, tag: string): Buffer {
  for (let record = 12; record < 12 + 16 * file.readUInt16BE(4); record += 16) {
    if (file.toString('latin1', record, record + 4) === tag) return file.subarray(file.readUInt32BE(record + 8));
  }
  throw new Error(`There is no table "${tag}".`);
}

/** Reads the character map for the basic plane (format 4), which every font has. */
function hasGlyph(file: Buffer): (letter: string) => boolean {
  const cmap = tableOf(file, 'cmap');
  const offsets = Array.from({ length: cmap.readUInt16BE(2) }, (_, i) => cmap.readUInt32BE(8 + 8 * i));
  const offset = offsets.find((start) => cmap.readUInt16BE(start) === 4);
  if (offset === undefined) throw new Error('There is no character map of format 4.');
  const map = cmap.subarray(offset);
  const size = map.readUInt16BE(6);
  const [ends, starts, deltas, ranges] = [14, 16 + size, 16 + 2 * size, 16 + 3 * size] as const;

  return (letter) => {
    const code = letter.charCodeAt(0);
    for (let at = 0; at < size; at += 2) {
      if (map.readUInt16BE(ends + at) < code) continue;
      const start = map.readUInt16BE(starts + at);
      if (start > code) return false;
      const range = map.readUInt16BE(ranges + at);
      if (range === 0) return ((code + map.readUInt16BE(deltas + at)) & 0xffff) !== 0;
      return map.readUInt16BE(ranges + at + range + 2 * (code - start)) !== 0;
    }
    return false;
  };
}

function postScriptName(file: Buffer): string | undefined {
  const name = tableOf(file, 'name');
  const texts = name.subarray(name.readUInt16BE(4));
  for (let record = 6; record < 6 + 12 * name.readUInt16BE(2); record += 12) {
    const [platform, id] = [name.readUInt16BE(record), name.readUInt16BE(record + 6)];
    const [length, start] = [name.readUInt16BE(record + 8), name.readUInt16BE(record + 10)];
    if (platform === 3 && id === 6)
      return Buffer.from(texts.subarray(start, start + length))
        .swap16()
        .toString('utf16le');
  }
  return undefined;
}

test('the list and the shipped files are the same', () => {
  const files = readdirSync('assets/fonts').filter((name) => /\.(otf|ttf)$/.test(name));
  expect(files.map((name) => `./assets/fonts/${name}`).sort()).toEqual(PROJECT_FONTS.map(({ path }) => path).sort());
});

describe('each font has the letters of all languages, and the name by which iPhones find it', () => {
  test.each(PROJECT_FONTS)('$name', ({ name, path }) => {
    const file = readFileSync(path);
    const has = hasGlyph(file);
    expect(needed.filter((letter) => !has(letter)).join('')).toBe('');
    expect(postScriptName(file)).toBe(name);
  });
});
