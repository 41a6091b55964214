/*
 * Checks when the bottom bar shields itself from touches: not when another page comes into focus,
 * but when the texts of the same page come or go.
 */
import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { openSlides } from '../../../../../tests/openSlides';
import { SlideBottomBar } from './SlideBottomBar';

test('fingers that tap from layout to layout press no button that moves to them, and leafing on is not held up', async () => {
  // Gives the first slide an editable text, so that pages 0 and 1 differ in whether they have one.
  const label = Object.assign(new VarnelLabelData(), { id: 'title', width: 0.2, height: 0.1 });
  const { editorStore, presentation, render } = await openSlides('photobook', ({ presentation: { slides } }) =>
    slides.get(0)!.components.push(label),
  );
  editorStore.initSlideEditorState('left');
  render(<SlideBottomBar onBottomSheetChange={() => undefined} />);
  const state = editorStore.slideEditorState!;
  const hasTexts = () => state.focusedSurface.editableTexts.length > 0;
  const first = hasTexts();
  act(() => state.setFocusedSurfaceIndex(1));
  // Proves that leafing really changed the value; otherwise the missing shield below would prove
  // nothing.
  expect([first, hasTexts()]).toEqual([true, false]);
  act(() => state.setFocusedSurfaceIndex(0));
  expect(screen.queryByTestId('touch-shield')).toBeNull();

  const slide = presentation.slides[0]!;
  const layout = slide.toServerJSON();
  // Locking the label takes it out of the editable texts while the page index stays 0, as a change
  // of layout might.
  Object.assign(layout.components.findWhere({ id: 'title' })!, { state: 'locked' });
  act(() => slide.updateFromJSON(layout));
  expect(hasTexts()).toBe(false);
  expect(screen.getByTestId('touch-shield')).toBeTruthy();
});
