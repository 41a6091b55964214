/*
 * Checks that the second of two quick taps does nothing to the screen or sheet that the first one
 * brings. The clicks that reach a control are recorded inside the page and compared with the one
 * that was meant. Where a test prepares a screen first, it waits until the element 'touch-shield'
 * is gone, so that the first tap counts.
 */
import { expect, test } from 'vitest';
import { openProject } from './support/openProject';
import { startApp } from './support/startApp';
import { tapHastily } from './support/tapHastily';

const app = startApp();

/** Taps something, and its place once more after a pause in milliseconds. Answers the names of what was pressed. */
async function tapTwice(name: string, pause: number): Promise<string[]> {
  const { page } = app();
  await page.evaluate(() => {
    const pressed: string[] = [];
    // Each call has a list of its own. A listener left from an earlier call in the same document
    // goes on writing to the older list and doesn't disturb this one.
    Object.assign(window, { pressed });
    const note = ({ target }: MouseEvent) => {
      // The target can be an icon or a text inside the control. A click outside of any control is
      // not noted.
      const control = (target as Element).closest('button, a, [role], input');
      if (control) pressed.push(control.getAttribute('aria-label') ?? control.textContent);
    };
    // In the capture phase, so that a click is noted before a handler can stop it or rename the
    // control.
    window.addEventListener('click', note, true);
  });
  const control = page.getByLabel(name, { exact: true }).or(page.getByText(name, { exact: true }));
  await tapHastily(page, () => control.last().tap(), { pause });
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  // The list lives in the window, so the tap must not load the page anew.
  return page.evaluate(() => (window as unknown as { pressed: string[] }).pressed);
}

test.each([
  ['a tile of the shop', '/', 'Photobooks'],
  ['the way into the gallery', '/product-card/51', 'Add to Cart'],
  ['the way back', '/category/1', 'Go back'],
  ['the menu', '/', 'Open menu'],
  ['what opens a sheet', '/product-card/51', 'Select product variant'],
])('the second of two quick taps on %s presses nothing on what slides in', async (_title, path, name) => {
  for (const pause of [120, 280]) {
    await app().open(path);
    // The whole list is compared: a second press on the same control would give its name twice,
    // one on the new screen a second name.
    expect(await tapTwice(name, pause), `${pause} ms apart`).toEqual([name]);
  }
});

test('a sheet that is asked for while it goes down comes up again', async () => {
  const { page, open } = app();
  await open('/product-card/51');
  await page.getByLabel('Select product variant').tap();
  await page.getByLabel('close', { exact: true }).last().tap({ trial: true });
  // All in one call, since single calls from outside can't keep to a count of frames. The clicks
  // are the element's own and skip Playwright's wait for things to rest.
  await page.evaluate(async () => {
    const find = (name: string) => [...document.querySelectorAll<HTMLElement>(`[aria-label="${name}"]`)].at(-1)!;
    const nextFrame = () => new Promise(requestAnimationFrame);
    const formerButton = find('close');
    formerButton.click();
    for (let frame = 0; frame < 3; frame += 1) await nextFrame();
    find('Select product variant').click();
    // Once the former button has gone, the 'close' that is looked for below can only belong to the
    // sheet that came up again.
    while (formerButton.isConnected) await nextFrame();
  });
  await page.getByLabel('close', { exact: true }).last().tap({ trial: true });
});

test('in the editor the second of two quick taps neither copies a page again nor takes a selection back', async () => {
  const { page, open } = app();
  const openOptions = (name: string, index: number) => page.getByLabel(name, { exact: true }).nth(index).tap();
  await open('/');
  await openProject(page, { product: 31, photos: 2 });
  await openOptions('Open slide options', 2);
  await page.getByText('Duplicate', { exact: true }).waitFor();
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  expect(await tapTwice('Duplicate', 120)).toEqual(['Duplicate']);

  // Whoever closes the sheet and leaves at once need not press twice either.
  await page.evaluate(async () => {
    const nextFrame = () => new Promise(requestAnimationFrame);
    [...document.querySelectorAll<HTMLElement>('[aria-label="close"]')].at(-1)!.click();
    // Goes back only when the sheet is already on its way out, three frames after the shield has
    // appeared.
    while (!document.querySelector('[data-testid="touch-shield"]')) await nextFrame();
    for (let frame = 0; frame < 3; frame += 1) await nextFrame();
    history.back();
  });
  // Takes touch, and so lies on top.
  await page.getByTestId('photo-grid').tap({ trial: true });

  await openProject(page, { product: 51, photos: 3 });
  await openOptions('Activate selection mode', 0);
  await page.getByText('Select All', { exact: true }).waitFor();
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  expect(await tapTwice('Select All', 280)).toEqual(['Select All']);
});

test('the second of two quick taps passes no step of a set-up', async () => {
  const { page, open } = app();
  const planner = 43;
  for (const pause of [120, 280]) {
    await open(`/product-card/${planner}`);
    for (const name of ['Add to Cart', 'Next']) await page.getByRole('button', { name, exact: true }).last().tap();
    await page.getByRole('radio', { name: 'Sahara' }).waitFor();
    await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
    expect(await tapTwice('Continue', pause), `${pause} ms apart`).toEqual(['Continue']);
    // Stands for the step right after 'Continue'; a second press that got through would have led
    // past it.
    await page.getByText('First month').last().waitFor();
  }
});

test('a slow second tap on "Add to Cart" accepts no warning', async () => {
  const { page } = app();
  // Of the mug's two slots one stays empty.
  await openProject(page, { product: 81, photos: 1 });
  await tapHastily(page, () => page.getByRole('button', { name: 'Add to Cart' }).last().tap(), { pause: 750 });
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  // The path below is read only once, so an accepted warning needs time to lead away first.
  await page.waitForTimeout(1000);
  expect(new URL(page.url()).pathname).toBe('/editor/presentation/validation');
});
