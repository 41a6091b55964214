/*
 * Types into the real field and checks what reaches the text and what limit the field then has.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openSlides } from '../../../../tests/openSlides';
import { TextEditorItem } from './TextEditorItem';

// The first text has a line break, which a field of one line would drop. In the second only the
// emoji goes, and the space before it stays.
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

test("a design's text that is too long can be shortened, and never grows again", async () => {
  const { presentation, render } = await openSlides('mug');
  // The limit of 8 is already passed when the field appears, as "Our year" alone fills it.
  const text = Object.assign(presentation.slides[0]!.texts[0]!, { maxLength: 8 });
  text.applyText('Our year 👨‍👩‍👧');
  render(<TextEditorItem text={text} />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  expect(field.maxLength).toBe(text.value.length);
  // The limit is the larger of 8 and the current length, so it shrinks with the text from 10 to 9
  // to 8 and stays at 8 for the three letters of "Our".
  const limits = ['Our year!!', 'Our year!', 'Our year', 'Our'].map((value) => {
    fireEvent.change(field, { target: { value } });
    return field.maxLength;
  });
  expect(limits).toEqual([10, 9, 8, 8]);
});
