/*
 * Exercises TextUI on a mug project from openSlides: what it shows, where a tap leads, and which
 * face and size it takes. Each test goes through show, which sets fields of the label, applies the
 * value and renders at a quarter of the print's scale. The results are then read from the DOM or
 * from the recorded calls of a bottom sheet.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { openSlides } from '../../../../tests/openSlides';
import { BottomSheetRegisteredModals } from './BottomSheetRegisteredModals';
import { TextUI } from './TextUI';

const labelOf = ({ presentation }: EditorSegments) =>
  presentation.slides.get(0)!.components.findWhere({ type: 'varnelLabel' }) as VarnelLabelData;

/**
 * The fields reach the first slide's label through the callback of openSlides; the value is
 * applied afterwards to the opened text, even when it is the empty default.
 */
async function show(fields: Partial<VarnelLabelData>, { value = '', editable = true } = {}) {
  const card = await openSlides('mug', (segments) => Object.assign(labelOf(segments), fields));
  const text = card.presentation.slides[0]!.texts[0]!;
  runInAction(() => text.applyText(value));
  const { container } = card.render(<TextUI text={text} scale={0.25} editable={editable} zIndex={1} />);
  return { ...card, text, container };
}

test.each([
  ['', 'Names', true, 'Names'],
  ['', '', true, 'Enter...'],
  ['', 'Names', false, ''],
  ['Sun ☀️👨‍👩‍👧 sea', '', true, 'Sun  sea'],
  // Emoji go first, so that they take no room.
  ['👍👍👍Hello', '', true, 'Hello'],
  ['Hello there', '', true, 'Hello...'],
])('“%s” with the prompt “%s” is shown as it will be printed', async (value, promptText, editable, expected) => {
  const { container, text } = await show({ promptText, maxCharacters: 8 }, { value, editable });
  // The stored value is compared too: “Hello there” appears as the eight characters “Hello...” but
  // must stay whole in the text.
  expect([container.textContent, text.value]).toEqual([expected, value]);
});

test('a tap opens the text in the sheet of the slide editor, or else in that of the editor', async () => {
  const { editorStore, text } = await show({}, { value: 'Hello' });
  const tap = () => act(async () => void fireEvent.click(screen.getByRole('button')));
  // This test has registered no sheet yet, so the first tap has to pass without one.
  await tap();
  const presentWithData = vi.fn<(data: unknown) => void>();
  // Records its own name instead of the data, so that the list of calls tells which sheet was
  // opened.
  const sheet = (name: string) => ({ current: { presentWithData: () => presentWithData(name) } });
  const { TEXT_EDITOR, SLIDE_TEXT_EDITOR } = BottomSheetRegisteredModals;
  editorStore.setBottomSheetRefByName(TEXT_EDITOR, { current: { presentWithData } });
  await tap();
  editorStore.setBottomSheetRefByName(SLIDE_TEXT_EDITOR, sheet('slide editor'));
  await tap();
  expect(presentWithData.mock.calls).toEqual([[[text]], ['slide editor']]);
});

test('nobody can press a text that is locked', async () => {
  // The editable prop stays true here, so the missing button follows from the text's own state.
  await show({ state: 'locked' }, { value: 'Hello' });
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  [{ font: 'Lora', bold: true, italic: true }, 'Lora-BoldItalic'],
  [{ font: 'Lora' }, 'Lora-Regular'],
  // Not the regular face made bold.
  [{ font: 'Cookie', bold: true }, 'system-ui'],
  [{ font: 'Unheard of' }, 'system-ui'],
])('%o is set in %s', async (fields, family) => {
  const { container } = await show(fields, { value: 'Hello' });
  const style = container.querySelector<HTMLElement>('.slide-text')!.style;
  expect(style.fontFamily.replaceAll('"', '').split(',')[0]).toBe(family);
});

test('twelve points are as large on the screen as on paper', async () => {
  // Zeros leave the spacing and the line height out of the style; “middle” is not among the known
  // alignments and becomes “left”.
  const look = { fontSize: 12, letterSpacing: 0, lineHeight: 0, textAlign: 'middle' } as const;
  const { container } = await show(look, { value: 'Hello' });
  const { fontSize, letterSpacing, lineHeight, textAlign } = container.querySelector<HTMLElement>('.slide-text')!.style;
  // At the scale of 0.25, 12 points go into the conversion as 3, and 12.5 pixels come out.
  expect(Number.parseFloat(fontSize)).toBeCloseTo(12.5, 2);
  expect([letterSpacing, lineHeight, textAlign]).toEqual(['', '', 'left']);
});
