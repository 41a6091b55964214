import type { StoredValue } from './types';

// The phone's store keeps bytes and not types: a number read as text gives garbage. So numbers and booleans
// are kept as text behind a mark, and only the rare text that begins with the mark itself is changed.
const mark = '\u0001';

export function toTypedText(value: StoredValue): string {
  if (typeof value === 'string') return value.startsWith(mark) ? `${mark}s${value}` : value;
  return `${mark}${typeof value === 'number' ? 'n' : 'b'}${value}`;
}

export function fromTypedText(text: string): StoredValue {
  if (!text.startsWith(mark)) return text;
  const content = text.slice(2);
  if (text[1] === 'n') return Number(content);
  return text[1] === 'b' ? content === 'true' : content;
}
