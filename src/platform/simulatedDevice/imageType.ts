const text = (bytes: Uint8Array, start: number, end: number) => String.fromCharCode(...bytes.subarray(start, end));

const brandTypes: Readonly<Record<string, string>> = {
  heic: 'image/heic',
  heix: 'image/heic',
  heim: 'image/heic',
  heis: 'image/heic',
  hevc: 'image/heic',
  mif1: 'image/heif',
  msf1: 'image/heif',
  avif: 'image/avif',
  avis: 'image/avif',
};

/** How many of a file's first bytes `imageTypeOf` looks at. */
export const typeBytes = 12;

/**
 * The kind of picture by the file's first bytes, or nothing when it is none that a photo library keeps. Names lie,
 * and a page or a drawing with scripts in it must never be served from the app's own address.
 */
export function imageTypeOf(bytes: Uint8Array): string | undefined {
  if (bytes[0] === 0xff && bytes[1] === 0xd8 && bytes[2] === 0xff) return 'image/jpeg';
  if (text(bytes, 0, 8) === '\x89PNG\r\n\x1a\n') return 'image/png';
  if (text(bytes, 0, 4) === 'RIFF' && text(bytes, 8, 12) === 'WEBP') return 'image/webp';
  if (text(bytes, 4, 8) === 'ftyp') return brandTypes[text(bytes, 8, 12)];
  if (['II*\0', 'MM\0*'].includes(text(bytes, 0, 4))) return 'image/tiff';
  if (/^GIF8[79]a$/.test(text(bytes, 0, 6))) return 'image/gif';
  return undefined;
}
