/*
 * Checks that the grid keeps its place when the size of its cells changes, as it does when a phone
 * is turned there and back.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderInApp } from '../../../tests/renderInApp';
import { PhotoGrid } from './PhotoGrid';

/**
 * Enough rows to keep the hundredth far from the end, where the grid would limit its top row.
 */
const photoIds = Array.from({ length: 900 }, (_, index) => `photo ${index}`);

const Grid = ({ itemSize, height }: { itemSize: number; height: number }) => (
  <PhotoGrid
    photoIds={photoIds}
    itemSize={itemSize}
    height={height}
    verticalPadding={24}
    onScroll={() => {}}
    isDragging={() => false}
    renderPhoto={(photoId, { top }, slot) => (
      <div key={slot} style={{ top }}>
        {photoId}
      </div>
    )}
  />
);

test('a phone that is turned goes on showing the photos that it showed', () => {
  const { rerender } = renderInApp(<Grid itemSize={130} height={700} />);
  const grid = screen.getByTestId('photo-grid');
  // The hundredth row, and half of it.
  grid.scrollTop = 24 + 100.5 * 130;
  // The grid learns its place from the event, not from scrollTop alone.
  fireEvent.scroll(grid);
  for (const [itemSize, height] of [
    [280, 300],
    [130, 700],
  ] as const) {
    rerender(<Grid itemSize={itemSize} height={height} />);
    const firstInSight = screen.getByText('photo 300');
    // With cells of 280, the photo's top is 24 + 100 * 280 = 28024, and half a cell more gives
    // 28164, the same as 24 + 100.5 * 280.
    expect(Number.parseFloat(firstInSight.style.top) + itemSize / 2).toBe(grid.scrollTop);
  }
});
