import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Coverable } from './Coverable';

const hasMouse = vi.hoisted(() => vi.fn(() => true));
vi.mock('./hasMouse', () => ({ hasMouse }));

test.each([
  { device: 'a laptop', isLaptop: true, focused: 'second' },
  { device: 'a phone', isLaptop: false, focused: null },
])('whoever comes back on $device stands at $focused', async ({ isLaptop, focused }) => {
  hasMouse.mockReturnValue(isLaptop);
  const draw = (isCovered: boolean) => (
    <Coverable isCovered={isCovered}>
      <button>first</button>
      <button>second</button>
    </Coverable>
  );
  const { rerender } = render(draw(false));
  const button = screen.getByText('second');
  button.focus();
  rerender(draw(true));
  // As browsers do it with everything that can't be reached any more.
  button.blur();
  rerender(draw(false));
  await new Promise(requestAnimationFrame);
  expect(document.activeElement === document.body ? null : document.activeElement?.textContent).toBe(focused);
});
