import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Lower-case hexadecimal, over the text's UTF-8 bytes. */
export const md5OfText = (text: string): string => bytesToHex(md5(utf8ToBytes(text)));
