import { brotliCompressSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { unpackIfPacked } from './unpackIfPacked';

const text = '{"requiredVersion":12,"name":"zażółć"}';
const bufferOf = (bytes: Uint8Array) => new Uint8Array(bytes).buffer;

test.each([
  ['packed', bufferOf(brotliCompressSync(text))],
  ['plain', bufferOf(new TextEncoder().encode(text))],
])('%s bytes give the text', (_title, bytes) => {
  expect(new TextDecoder().decode(unpackIfPacked(bytes))).toBe(text);
});
