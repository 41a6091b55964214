import type { Page } from 'playwright-core';

/**
 * Repeats the first tap of `tap` at its place, after a pause in milliseconds each time, and ends when that is done. The
 * page itself does so: on a busy machine, a second tap from outside would come too late to be a hasty one.
 */
export async function tapHastily(
  page: Page,
  tap: () => Promise<unknown>,
  { pause = 120, repetitions = 1 } = {},
): Promise<void> {
  const taps = await page.evaluateHandle(
    ([delay, count]) => {
      const repeat = async ({ clientX, clientY }: MouseEvent) => {
        for (let time = 0; time < count; time += 1) {
          await new Promise((resolve) => setTimeout(resolve, delay));
          // An icon has no `click()`; what it lies on has.
          document.elementFromPoint(clientX, clientY)?.closest<HTMLElement>(':not(svg, svg *)')?.click();
        }
      };
      return {
        areDone: new Promise<void>((resolve) => {
          const options = { capture: true, once: true };
          window.addEventListener('click', (event) => void repeat(event).then(resolve), options);
        }),
      };
    },
    [pause, repetitions] as const,
  );
  await tap();
  await taps.evaluate(({ areDone }) => areDone);
}
