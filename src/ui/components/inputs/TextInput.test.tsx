import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { TextInput, type TextInputProps } from './TextInput';

const hasMouse = vi.hoisted(() => vi.fn(() => true));
vi.mock('@/ui/components/touch/hasMouse', () => ({ hasMouse }));

const show = (props: TextInputProps) => render(<TextInput placeholder="Code" {...props} />);
const marks = { error: 'error-outline', check: 'check' };

test.each<[string, TextInputProps, keyof typeof marks | null]>([
  ['a valid, filled field', { value: '60-001', withValidation: true }, 'check'],
  ['an empty field', { value: '', withValidation: true }, null],
  ['a field with an error', { value: '60', withValidation: true, errorMessage: 'Too short' }, 'error'],
  ['an error without validation', { value: '60', errorMessage: 'Too short' }, null],
  ['a valid field without marks', { value: '60-001', withValidation: true, hideCheckMark: true }, null],
])('the mark of %s', (_name, props, mark) => {
  show(props);
  const shown = Object.entries(marks).filter(([, icon]) => screen.queryByTestId(icon));
  expect(shown.map(([name]) => name)).toEqual(mark ? [mark] : []);
  expect(Boolean(screen.queryByText('Too short'))).toBe(mark === 'error');
});

test('a screen reader hears the message with the field', () => {
  show({ value: '60', withValidation: true, errorMessage: 'Too short' });
  expect(screen.getByRole('textbox', { description: 'Too short' })).toBe(screen.getByLabelText('Code'));
});

test('the password shows and hides at the press of the switch', () => {
  show({
    value: 'secret',
    secureTextEntry: true,
    showPasswordAccessibilityLabel: 'Show',
    hidePasswordAccessibilityLabel: 'Hide',
  });
  const type = () => screen.getByLabelText('Code').getAttribute('type');
  expect(type()).toBe('password');
  fireEvent.click(screen.getByRole('button', { name: 'Show' }));
  expect(type()).not.toBe('password');
  fireEvent.click(screen.getByRole('button', { name: 'Hide' }));
  expect(type()).toBe('password');
});

test('a press beside the text focuses the field', () => {
  show({ value: '' });
  fireEvent.click(screen.getByTestId('inputBox'));
  expect(document.activeElement).toBe(screen.getByLabelText('Code'));
});

test.each([
  { device: 'a laptop', isLaptop: true, behaviour: undefined, isKept: true },
  { device: 'a phone', isLaptop: false, behaviour: undefined, isKept: false },
  { device: 'a phone whose keyboard shall stay', isLaptop: false, behaviour: 'submit' as const, isKept: true },
])('on $device, Enter keeps the focus in the field: $isKept', async ({ isLaptop, behaviour, isKept }) => {
  hasMouse.mockReturnValue(isLaptop);
  const submit = vi.fn();
  show({ value: '', onSubmitEditing: submit, submitBehavior: behaviour });
  const field = screen.getByLabelText('Code');
  field.focus();
  fireEvent.keyDown(field, { key: 'Enter' });
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(submit).toHaveBeenCalledOnce();
  expect(document.activeElement === field).toBe(isKept);
});
