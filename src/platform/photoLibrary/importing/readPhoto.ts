import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { PhotoFiles, StoredPhoto } from '../LibraryStorage';
import { thumbnailWidth } from '../photoAddress';
import { shrink } from '../worker/pictures';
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
  const thumbnail = isDecodable ? await shrink(file, thumbnailWidth).catch(() => undefined) : undefined;
  const times = { creationTime: takenAt, modificationTime: file.lastModified };
  const photo = { id: idOfFile(file), filename: file.name, albumId, width, height, ...times, size: file.size };
  return { photo: { ...photo, orientation, location, exif }, files: { original: file, thumbnail } };
}
