import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { readFile } from './documentCache';
import type { FileInfo } from './types';

export async function readInfo(uri: string): Promise<FileInfo | undefined> {
  const bytes = await (await readFile(uri))?.arrayBuffer();
  return bytes && { size: bytes.byteLength, md5: bytesToHex(md5(new Uint8Array(bytes))) };
}
