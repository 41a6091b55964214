/*
 * Renders `SlideBox` with slides of real product types and checks what ends up in the DOM. Each
 * test opens a project through `openSlides`, which gives the presentation, the store and a
 * `render` to draw with. Views are found by the test ids that the slide components set.
 */
import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { ClipartData } from '@/engine/model/document/ClipartData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EllipseData } from '@/engine/model/document/EllipseData';
import { RoundedRectangleData } from '@/engine/model/document/RoundedRectangleData';
import { openSlides } from '../../../../tests/openSlides';
import { SlideBox } from './SlideBox';

test('a slide may still be on the screen while its project is being closed', async () => {
  const { editorStore, presentation, render } = await openSlides('photobook');
  render(<SlideBox slide={presentation.slides[1]!} slideIndex={1} />);
  expect(screen.getAllByTestId('ImageSlotUI')).toHaveLength(3);
  // `act` lets the observers draw again after the store has changed, so the next line sees the
  // result.
  act(() => editorStore.dispose());
  expect(screen.queryByTestId('ImageSlotUI')).toBeNull();
});

// The index, not the slide, picks the page format: the first slide is drawn here as if it stood at
// place 5. No format means no `SlideUI`, and no skin layers either.
test('a slide beyond the formats of its product is an empty square', async () => {
  const { presentation, render } = await openSlides('mug');
  render(<SlideBox slide={presentation.slides[0]!} slideIndex={5} testID="box" />);
  expect(screen.getByTestId('box').childElementCount).toBe(0);
});

test('only the cover of a cloth-bound book has its binding around it', async () => {
  const { presentation, render } = await openSlides('photobook');
  // The cover is the first slide, and index 0 is passed with it; the spread goes with index 1.
  const [cover, spread] = presentation.slides;
  const { unmount } = render(<SlideBox slide={cover!} slideIndex={0} />);
  expect(screen.getAllByTestId(/skin-layer-/)).toHaveLength(1);
  unmount();
  render(<SlideBox slide={spread!} slideIndex={1} showLeftInnerCoverText showRightInnerCoverText />);
  expect(screen.queryByTestId(/skin-layer-/)).toBeNull();
  // Both flags are set, yet one caption is expected: `SlideBox` draws a single one, and the right
  // side wins.
  expect(screen.getAllByText('This page cannot be edited')).toHaveLength(1);
});

test('shapes and cliparts that are measured with the bleed lie where the lab prints them, as photos do', async () => {
  const { editorStore, presentation, render } = await openSlides('canvas', (segments) => {
    // The four components are alike in size and coordinate type, so their frames can be compared
    // directly. The index serves as id and keeps the React keys apart.
    const components = [ContentImageData, EllipseData, RoundedRectangleData, ClipartData].map((Data, index) =>
      Object.assign(new Data(), { id: `${index}`, width: 0.5, height: 0.5, coordinateType: 'bleedBox' }),
    );
    segments.presentation.slides.get(0)!.components = new BindArray(components);
  });
  // Answers the lookup of the clipart, whose data here names no real asset.
  vi.spyOn(editorStore.assets!, 'getClipartAssetById').mockReturnValue({ url: 'leaf.svg', isSVG: true } as never);
  render(<SlideBox slide={presentation.slides[0]!} slideIndex={0} />);
  const getPlace = ({ style }: HTMLElement) => [style.left, style.top, style.width, style.height];
  // The test id of a photo slot sits on its `PressBox`, which fills the slot; the frame is on the
  // parent. The other views are read directly.
  const place = getPlace(screen.getByTestId('ImageSlotUI').parentElement!);
  // A negative left edge shows that the bleed was taken into account. Without this check the test
  // would also pass if all four views ignored it.
  expect(Number.parseFloat(place[0]!)).toBeLessThan(0);
  // The view's name is part of the compared value, so a failure tells which one lies elsewhere.
  for (const view of ['EllipseUI', 'RoundedRectangleUI', 'ClipartUI']) {
    expect([view, getPlace(screen.getByTestId(view))]).toEqual([view, place]);
  }
});
