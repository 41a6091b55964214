import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openSlides } from '../../../../tests/openSlides';
import { TextEditorItem } from './TextEditorItem';

test.each([
  ['keeps its lines', 'Our\nyear', '!', 'Our\nyear!'],
  ['loses emoji only', 'Our year', ' ☀️', 'Our year '],
])('a text that is written on %s', async (_title, value, added, expected) => {
  const { presentation, render } = await openSlides('mug');
  const text = presentation.slides[0]!.texts[0]!;
  text.applyText(value);
  render(<TextEditorItem text={text} />);
  const field = screen.getByRole<HTMLTextAreaElement>('textbox');
  fireEvent.change(field, { target: { value: field.value + added } });
  expect([text.value, field.value]).toEqual([expected, expected]);
});
