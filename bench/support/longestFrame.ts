import type { CDPSession, Page } from 'playwright-core';

declare global {
  interface Window {
    longestFrame: number;
  }
}

/** The longest time between two frames, in milliseconds, while `act` runs with the processor slowed 4 times. */
export async function longestFrame(page: Page, act: (session: CDPSession) => Promise<unknown>): Promise<number> {
  const session = await page.context().newCDPSession(page);
  // What the start of the page left behind is not to be cleared away in the middle of the measurement.
  await session.send('HeapProfiler.collectGarbage');
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.evaluate(() => {
    let last = performance.now();
    window.longestFrame = 0;
    const watch = (now: number) => {
      window.longestFrame = Math.max(window.longestFrame, now - last);
      last = now;
      requestAnimationFrame(watch);
    };
    requestAnimationFrame(watch);
  });
  await act(session);
  const longest = await page.evaluate(() => window.longestFrame);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await session.detach();
  // Frames come in steps of 16.7 ms, so the tenths are the clock's.
  return Math.round(longest);
}
