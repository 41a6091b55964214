import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';

/**
 * Lower-case hexadecimal, over the text's UTF-8 bytes. Whole books are hashed, so the bytes are not copied once more, as
 * the library's own conversion does.
 */
export const md5OfText = (text: string): string => bytesToHex(md5(new TextEncoder().encode(text)));
