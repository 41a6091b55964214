import { decompress } from 'brotli/decompress';

/** Some phones unpack Brotli by themselves and keep the header that names it. */
export function unpackIfPacked(bytes: ArrayBuffer): ArrayBuffer {
  try {
    const unpacked = decompress(new Uint8Array(bytes));
    // A plain text in braces reads as an empty stream.
    return unpacked.length > 0 ? (unpacked.slice().buffer as ArrayBuffer) : bytes;
  } catch {
    return bytes;
  }
}
