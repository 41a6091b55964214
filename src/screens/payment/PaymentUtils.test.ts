/*
 * Pins down which address parameter gives the verdict of a payment gate, and in what spelling.
 */
import { expect, test } from 'vitest';
import { PaymentUtils } from './PaymentUtils';

// An empty string and null differ: a `status` without a value or with broken encoding gives '' and
// keeps `success` from being read, while null means that neither parameter is there.
test.each([
  ['https://shop/?status=ok', 'ok'],
  ['https://shop/?success=TRUE', 'TRUE'],
  ['https://shop/?success=false&status=ok', 'ok'],
  ['https://shop/?status&success=true', ''],
  ['https://shop/?status=&success=true', ''],
  ['https://shop/?statusCode=OK', null],
  ['https://shop/#/end?status=FAIL&x=1', 'FAIL'],
  ['https://shop/?status=O%4B', 'OK'],
  ['https://shop/?status=%E0%A4%A', ''],
  ['https://shop/status=ok', null],
])('%s says %o', (url, verdict) => {
  expect(PaymentUtils.getStatusParameterFromUri(url)).toBe(verdict);
});
