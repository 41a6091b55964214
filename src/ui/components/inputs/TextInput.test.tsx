import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { maskText } from '@/common/maskText';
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

const asPostCode = (text: string) => maskText('99-999', text);
const inCapitals = (text: string) => text.toUpperCase();
const withoutPrefix = (text: string) => text.replace(/^FR/, '');

// "|" is the caret.
test.each<[string, (text: string) => string, string, string, string]>([
  ['a digit is deleted', asPostCode, '00-950', '0|-950', '0|9-50'],
  ['a digit is typed', asPostCode, '09-50', '01|9-50', '01|-950'],
  ['digits are pasted', asPostCode, '00-950', '0123|0-950', '01-23|0'],
  ['the hyphen is deleted', asPostCode, '00-950', '00|950', '00|-950'],
  ['a letter is refused', asPostCode, '00-950', '00-9x|50', '00-9|50'],
  ['a letter is refused that comes later', (text) => maskText('S999S', text), 'B123X', 'B1X|23X', 'B1|23X'],
  ['a small letter is typed', inCapitals, 'SUN20', 'SUn-y|20', 'SUN-Y|20'],
  ['the start is taken out', withoutPrefix, 'FR12', 'FR10|2', '10|2'],
  ['something is typed at the end', asPostCode, '00', '009|', '00-9|'],
])('the caret keeps its place in a text that is rewritten when %s', async (_case, format, before, typed, after) => {
  const Field = () => {
    const [value, setValue] = useState(before);
    return <TextInput placeholder="Code" value={value} onChangeText={(text) => setValue(format(text))} />;
  };
  render(<Field />);
  const field = screen.getByLabelText<HTMLInputElement>('Code');
  field.focus();
  const caret = typed.indexOf('|');
  fireEvent.input(field, { target: { value: typed.replace('|', ''), selectionStart: caret, selectionEnd: caret } });
  await Promise.resolve();
  const { value, selectionStart } = field;
  expect(`${value.slice(0, selectionStart!)}|${value.slice(selectionStart!)}`).toBe(after);
});

test('the key that deletes forward gets past a hyphen that comes back', async () => {
  render(<TextInput placeholder="Code" value="00-950" />);
  const field = screen.getByLabelText<HTMLInputElement>('Code');
  field.focus();
  const target = { value: '00950', selectionStart: 2, selectionEnd: 2 };
  fireEvent.input(field, { target, inputType: 'deleteContentForward' });
  await Promise.resolve();
  expect([field.value, field.selectionStart]).toEqual(['00-950', 3]);
});
