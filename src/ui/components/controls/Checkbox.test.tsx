/*
 * Checks which new states a checkbox reports for a click followed by a space key.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Checkbox } from './Checkbox';

// The last column lists the expected answers in order. Nobody feeds the new state back, so an
// empty box answers true twice, not true and then false.
test.each<[string, { checked: boolean; disabled?: boolean }, boolean[]]>([
  ['an empty box', { checked: false }, [true, true]],
  ['a ticked box', { checked: true }, [false, false]],
  ['a disabled box', { checked: false, disabled: true }, []],
])('%s answers a press and the space bar with its new state', (_name, props, answers) => {
  const onChange = vi.fn();
  render(<Checkbox accessibilityLabel="Accept" onChange={onChange} {...props} />);
  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.keyDown(screen.getByRole('checkbox'), { key: ' ' });
  expect(onChange.mock.calls.flat()).toEqual(answers);
});
