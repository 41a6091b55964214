import { decompress } from 'brotli/decompress';

/** Some phones unpack Brotli by themselves and keep the header that names it, so bytes that are not packed stay. */
export function unpackBrotli(bytes: ArrayBuffer): ArrayBuffer {
  try {
    return decompress(new Uint8Array(bytes)).slice().buffer as ArrayBuffer;
  } catch {
    return bytes;
  }
}
