import { expect, test } from 'vitest';
import { fromTypedText, toTypedText } from './typedText';

test.each(['', 'text', '12', 'true', '\u0001n12', 0, -1.5, 1_790_000_000_000, true, false])(
  '%j keeps its value and type',
  (value) => {
    expect(fromTypedText(toTypedText(value))).toBe(value);
  },
);
