import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Button } from '@/ui/components/controls/Button';
import { Touchable } from './Touchable';

test.each([
  { Component: Touchable, role: 'link', key: 'Enter', presses: 1 },
  { Component: Touchable, role: 'link', key: ' ', presses: 0 },
  { Component: Touchable, role: 'radio', key: ' ', presses: 1 },
  { Component: Button, role: 'link', key: 'Enter', presses: 1 },
  // The browser itself follows it.
  { Component: Touchable, role: 'link', href: '/cart', key: 'Enter', presses: 0 },
] as const)('on a $role ($href) "$key" presses $presses times', ({ Component, key, presses, ...props }) => {
  const onPress = vi.fn();
  render(<Component accessibilityLabel="Cart" onPress={onPress} {...props} />);
  fireEvent.keyDown(screen.getByRole(props.role), { key });
  fireEvent.keyUp(screen.getByRole(props.role), { key });
  expect(onPress).toHaveBeenCalledTimes(presses);
});
