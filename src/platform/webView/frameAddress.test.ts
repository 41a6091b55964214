import { expect, test } from 'vitest';
import { toFrameAddress } from './frameAddress';

test.each(['javascript:alert(1)', ' JavaScript:alert(1)', 'data:text/html,<script>alert(1)</script>', 'blob:x'])(
  'a frame never loads "%s"',
  (address) => {
    expect(toFrameAddress(address)).toBe('about:blank');
  },
);
