import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openSlides } from '../../../../tests/openSlides';
import { SlideBox } from './SlideBox';

test('a slide may still be on the screen while its project is being closed', async () => {
  const { editorStore, presentation, render } = await openSlides('photobook');
  render(<SlideBox slide={presentation.slides[1]!} slideIndex={1} />);
  expect(screen.getAllByTestId('ImageSlotUI')).toHaveLength(3);
  act(() => editorStore.dispose());
  expect(screen.queryByTestId('ImageSlotUI')).toBeNull();
});

test('a slide beyond the formats of its product is an empty square', async () => {
  const { presentation, render } = await openSlides('mug');
  render(<SlideBox slide={presentation.slides[0]!} slideIndex={5} testID="box" />);
  expect(screen.getByTestId('box').childElementCount).toBe(0);
});

test('only the cover of a cloth-bound book has its binding around it', async () => {
  const { presentation, render } = await openSlides('photobook');
  const [cover, spread] = presentation.slides;
  const { unmount } = render(<SlideBox slide={cover!} slideIndex={0} />);
  expect(screen.getAllByTestId(/skin-layer-/)).toHaveLength(1);
  unmount();
  render(<SlideBox slide={spread!} slideIndex={1} showLeftInnerCoverText showRightInnerCoverText />);
  expect(screen.queryByTestId(/skin-layer-/)).toBeNull();
  expect(screen.getAllByText('This page cannot be edited')).toHaveLength(1);
});
