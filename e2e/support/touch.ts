import type { Page } from 'playwright-core';
import { passTime } from './passTime';

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Moves fingers along straight lines, once whatever slides in stands. `beforeRelease` runs while they still rest at the end. */
export async function moveFingers(
  page: Page,
  from: readonly Point[],
  to: readonly Point[],
  beforeRelease?: () => Promise<void>,
  /** In milliseconds, before they move. */
  restingTime = 0,
): Promise<void> {
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: readonly Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: touchPoints.map((point, id) => ({ ...point, id })) });
  const steps = 12;

  const start = send('touchStart', from);
  if (restingTime) {
    await start;
    await passTime(page, restingTime);
  }
  for (let step = 1; step <= steps; step += 1) {
    const part = step / steps;
    const onTheWay = (first: number, last: number) => first + (last - first) * part;
    const points = from.map(({ x, y }, finger) => ({ x: onTheWay(x, to[finger]!.x), y: onTheWay(y, to[finger]!.y) }));
    // The first one goes out together with the start: a finger that rested meanwhile would hold what it is on.
    await Promise.all([start, send('touchMove', points)]);
    await page.waitForTimeout(16);
  }
  await beforeRelease?.();
  await send('touchEnd', []);
  await session.detach();
}

/** Moves one finger. */
export const swipe = (page: Page, from: Point, to: Point, beforeRelease?: () => Promise<void>): Promise<void> =>
  moveFingers(page, [from], [to], beforeRelease);

/** Holds something until it follows the finger, and puts it down elsewhere. */
export const carry = (page: Page, from: Point, to: Point): Promise<void> =>
  moveFingers(page, [from], [to], () => passTime(page, 300), 700);
