import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { PhotoFiles, StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { thumbnailWidth } from '@/platform/simulatedDevice/photoAddress';
import { shrink } from '@/platform/simulatedDevice/worker/pictures';
import { type PhotoHeader, readHeader } from './readHeader';

/** Cameras write their notes and the size of the picture within the first of a JPEG's bytes. */
const headLength = 256 * 1024;
/** Decoding takes four bytes a pixel, and a small file can claim any size. */
const largestDecoded = 150_000_000;

const readBytes = async (file: Blob) => new Uint8Array(await file.arrayBuffer());

async function readFileHeader(file: Blob): Promise<PhotoHeader | undefined> {
  const head = readHeader(await readBytes(file.slice(0, headLength)));
  const isWhole = file.size <= headLength || (head?.type === 'image/jpeg' && head.width > 0);
  return !head || isWhole ? head : readHeader(await readBytes(file));
}

/** Browsers show all of these. Another picture that this one can't decode may be as good as any. */
const shownEverywhere = ['image/jpeg', 'image/png', 'image/webp', 'image/gif'];

/** Shorter side of the copy of a photo that the browser cannot decode: enough for a full page of the editor. */
const readableWidth = 1600;

async function drawCopies(file: Blob, type: string): Promise<Omit<PhotoFiles, 'original'>> {
  try {
    return { thumbnail: await shrink(file, thumbnailWidth) };
  } catch (error) {
    if (!/^image\/hei[cf]$/.test(type)) throw error;
    // Only phones' own format is worth this decoder, which is larger than the whole app.
    const { heicTo } = await import('heic-to');
    const readable = await shrink(await heicTo({ blob: file, type: 'image/jpeg', quality: 0.95 }), readableWidth);
    return { thumbnail: await shrink(readable, thumbnailWidth), readable };
  }
}

/** The same file gets the same id, so that a folder can be added again without doubling its photos. */
export const idOfFile = ({ name, size, lastModified }: File): string =>
  bytesToHex(md5(utf8ToBytes([name, size, lastModified].join('/'))));

/** Answers nothing when the file is no picture. */
export async function readPhoto(
  file: File,
  albumId: string,
): Promise<{ photo: StoredPhoto; files: PhotoFiles } | undefined> {
  const header = await readFileHeader(file);
  if (!header) return undefined;
  const { width, height, orientation, location, exif, takenAt = file.lastModified } = header;
  const isDecodable = width * height <= largestDecoded;
  const copies = isDecodable ? await drawCopies(file, header.type).catch(() => undefined) : undefined;
  // It is kept all the same: the person sees that it is there, and why it cannot be used.
  const isDamaged = isDecodable && !copies && shownEverywhere.includes(header.type);
  const times = { creationTime: takenAt, modificationTime: file.lastModified };
  const photo = { id: idOfFile(file), filename: file.name, albumId, width, height, ...times, size: file.size };
  const notes = { orientation, location, exif, ...(isDamaged && { isDamaged }) };
  return { photo: { ...photo, ...notes }, files: { original: file, ...copies } };
}
