/*
 * Plays a screen being covered and uncovered, and checks where the focus ends up. Two contents are
 * covered together, because they share the record of the last place and only the one that holds it
 * may take the focus back.
 */
import { render, screen } from '@testing-library/react';
import { createPortal } from 'react-dom';
import { expect, test, vi } from 'vitest';
import { Coverable } from './Coverable';

const hasMouse = vi.hoisted(() => vi.fn(() => true));
vi.mock('./hasMouse', () => ({ hasMouse }));

// A sheet is drawn through a portal and lies outside the content, so the button focused before it
// remains the last place. After a tap beside everything there is none, and the body has no label:
// null.
test.each([
  { device: 'a laptop', isLaptop: true, place: 'button', focused: 'button' },
  { device: 'a laptop', isLaptop: true, place: 'field', focused: 'field' },
  { device: 'a phone', isLaptop: false, place: 'button', focused: 'button' },
  { device: 'a phone', isLaptop: false, place: 'button', next: 'beside', focused: 'beside' },
  { device: 'a laptop', isLaptop: true, place: 'sheet', focused: 'button' },
  { device: 'a laptop', isLaptop: true, place: 'sheet that goes at once', focused: 'button' },
  { device: 'a laptop', isLaptop: true, place: 'field', hasTappedBeside: true, focused: null },
])('whoever leaves the $place on $device comes back to $focused', async (situation) => {
  const { isLaptop, place, hasTappedBeside, next, focused } = situation;
  hasMouse.mockReturnValue(isLaptop);
  const draw = (isCovered: boolean) => (
    <>
      <Coverable isCovered={isCovered}>
        <button aria-label="header" />
      </Coverable>
      <Coverable isCovered={isCovered}>
        <button aria-label="first" />
        <button aria-label="button" />
        <input aria-label="field" />
        {createPortal(<button aria-label="sheet" />, document.body)}
        {isCovered ? null : createPortal(<button aria-label="sheet that goes at once" />, document.body)}
      </Coverable>
      <button aria-label="beside" />
    </>
  );
  const { rerender } = render(draw(false));
  const blur = () => (document.activeElement as HTMLElement).blur();
  for (const name of ['header', 'button', place]) screen.queryByLabelText(name)?.focus();
  if (hasTappedBeside) blur();
  // The content notes its place during this render. The blur that follows clears the shared
  // record, but not that note.
  rerender(draw(true));
  // As browsers do it with everything that can't be reached any more.
  blur();
  if (next) screen.getByLabelText(next).focus();
  rerender(draw(false));
  // The way back was requested as a frame during the rerender, so it runs before this later
  // request.
  await new Promise(requestAnimationFrame);
  expect(document.activeElement?.getAttribute('aria-label') ?? null).toBe(focused);
});
