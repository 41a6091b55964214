import { expect, test } from 'vitest';
import { passTime } from './support/passTime';
import { startApp } from './support/startApp';
import { swipe } from './support/touch';

const app = startApp();

const button = (name: string) => app().page.getByRole('button', { name, exact: true });
const path = () => app().page.evaluate(() => location.pathname + location.search);
/** Where the drawer's right edge stands. */
const drawerEdge = async () => {
  const box = await app().page.getByTestId('DrawerContentItem').first().boundingBox();
  return Math.round(box!.x + box!.width);
};

test('the drawer follows the finger from the edge of the screen, opens, and closes by a swipe and by back', async () => {
  const { page } = app();
  await button('Photobooks').waitFor();
  await expect.poll(drawerEdge).toBe(0);
  await swipe(page, { x: 8, y: 500 }, { x: 208, y: 500 }, () => expect.poll(drawerEdge).toBe(200));
  await expect.poll(drawerEdge).toBe(332);

  await swipe(page, { x: 300, y: 500 }, { x: 60, y: 500 });
  await expect.poll(drawerEdge).toBe(0);

  await button('Open menu').tap();
  await expect.poll(drawerEdge).toBe(332);
  await page.goBack();
  await expect.poll(drawerEdge).toBe(0);
  expect(await path()).toBe('/');
});

test('a screen slides over the one before; back, forward and a reload end where one expects', async () => {
  const { page } = app();
  await button('Photobooks').tap();
  await page.getByRole('heading', { name: 'Photobooks' }).waitFor();
  await page.waitForFunction(() => document.title.startsWith('Photobooks'));
  const address = await path();
  expect(address).toMatch(/^\/category\/\d+$/);

  await page.goBack();
  await button('Calendars').waitFor();
  await page.goForward();
  await page.waitForFunction(() => document.title.startsWith('Photobooks'));

  await page.reload();
  await page.waitForFunction(() => document.title.startsWith('Photobooks'));
  expect(await path()).toBe(address);
  await page.getByLabel('Go back').tap();
  await button('Calendars').waitFor();
  expect(await path()).toBe('/');
});

test.each(['cart', 'profile', 'messages', 'purchases'])('a guest who opens /%s is asked to sign in', async (route) => {
  const { page, open } = app();
  await open(`/${route}`);
  await button('Sign In').waitFor();
  expect(await path()).toBe(`/sign-in?redirect=%2F${route}`);
  await page.getByLabel('Go back').tap();
  await button('Photobooks').waitFor();
  expect(await path()).toBe('/');
  expect(await page.getByRole('button', { name: 'Sign In' }).count()).toBe(0);
});

test('the keyboard stays in what is in front: the sign-in over the shop, and the drawer', async () => {
  const { page } = app();
  const reach = async (presses: number) => {
    const names = new Set<string | null>();
    for (let press = 0; press < presses; press += 1) {
      await page.keyboard.press('Tab');
      names.add(await page.evaluate(() => document.activeElement?.getAttribute('aria-label') ?? null));
    }
    return [...names];
  };
  await page.getByRole('link', { name: 'Open cart' }).tap();
  await button('Sign In').waitFor();
  expect(await reach(14)).not.toContain('Photobooks');
  await page.getByLabel('Go back').tap();

  await button('Open menu').press('Enter');
  await page.waitForFunction(() => document.activeElement?.getAttribute('aria-label') === 'Application logo');
  expect(await reach(12)).not.toContain('Photobooks');
  await page.getByRole('link', { name: 'About' }).press('Escape');
  await page.waitForFunction(() => document.activeElement?.getAttribute('aria-label') === 'Open menu');

  await button('Open menu').press('Enter');
  await page.getByRole('link', { name: 'About' }).press('Enter');
  await page.waitForFunction(() => location.pathname === '/about');
});

test('whoever comes back to a form on a touch screen finds it without the keyboard over it', async () => {
  const { page, open } = app();
  await open('/sign-in');
  await button('Sign Up').tap();
  await page.waitForURL(/sign-up/);
  await page.goBack();
  const focused = () => page.evaluate(() => document.activeElement?.tagName);
  await expect.poll(focused).toBe('BUTTON');
  await page.locator('input[type=email]').last().tap();
  await page.goForward();
  await page.waitForURL(/sign-up/);
  await expect.poll(focused).toBe('BODY');
  await page.goBack();
  await page.waitForURL(/sign-in/);
  await passTime(page, 1000);
  expect(await focused()).toBe('BODY');
});

test('an unknown address ends on the home screen', async () => {
  await app().open('/no/such/page');
  await button('Photobooks').waitFor();
  expect(await path()).toBe('/');
});

test('texts that are lost on the way are asked for again', async () => {
  const { page, open, allowErrors } = app();
  allowErrors(/ERR_FAILED/);
  await page.route(/edition-.*\.js/, (route) => route.abort(), { times: 1 });
  await open('/');
  await page.getByRole('heading', { name: 'Categories' }).waitFor();
});

test('texts that the server no longer has end in an error with a button, which helps once they are back', async () => {
  const { page, address, allowErrors } = app();
  // The page tells of what is no script without a word.
  allowErrors(/^$|Unexpected token/);
  const texts = /edition-.*\.js/;
  // As a server answers that has a page for every address.
  await page.route(texts, (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }));
  await page.goto(address);
  await page.getByText('Something went wrong. Please try again.').waitFor();
  await page.unroute(texts);
  await button('Try Again').tap();
  await page.getByRole('heading', { name: 'Categories' }).waitFor();
});

test('a screen that cannot be drawn leads to the error screen, and its button to a working start', async () => {
  const { page, allowErrors } = app();
  allowErrors(/this price is broken/);
  await button('Photobooks').waitFor();
  await page.evaluate(() => {
    Number.prototype.toFixed = function (this: number) {
      // Colours are written by it too, with numbers up to 1.
      if (this > 1) throw new Error('this price is broken');
      return String(this);
    };
  });
  await button('Photobooks').tap();
  await page.getByText('Application Error').waitFor();
  await button('Restart').tap();
  await button('Photobooks').tap();
  await page.getByRole('button', { name: 'Classic photobook' }).waitFor();
});

test('a build that is too old leads to the update alone, and back does not lead around it', async () => {
  const { page, open, control } = app();
  await control('settings', { requiredVersion: 2 });
  try {
    await open('/about');
    await button('Update Now').waitFor();
    await page.goBack();
    await page.waitForTimeout(500);
    await expect.poll(path).toBe('/update/required');
    await button('Update Now').waitFor();
    await open('/update/recommended');
    await button('Update Now').waitFor();
  } finally {
    await control('settings', { requiredVersion: 1 });
  }
  // What the person does after the update.
  await page.reload();
  await button('Photobooks').waitFor();
  expect(await path()).toBe('/');
});

test('back closes an open sheet, then leaves the screen below', async () => {
  const { page } = app();
  await button('Prints').tap();
  await button('Select product variant').tap();
  const close = button('close');
  await page.waitForFunction(() => document.activeElement?.getAttribute('aria-label') === 'close');
  await page.goBack();
  await close.waitFor({ state: 'detached' });
  expect(await path()).toBe('/product-card/51');
  await page.goBack();
  await button('Photobooks').waitFor();
  expect(await path()).toBe('/');
});

test('a recommended update is offered once a start and can be skipped', async () => {
  const { open, control } = app();
  await control('settings', { recommendedVersion: 2 });
  try {
    await open('/');
    await button('Skip').tap();
    await button('Photobooks').waitFor();
    expect(await path()).toBe('/');
  } finally {
    await control('settings', { recommendedVersion: 1 });
  }
});

test('a screen whose script cannot be loaded comes by itself once the network is back, or with a new page', async () => {
  const { page, address, allowErrors } = app();
  allowErrors(/ERR_FAILED|ERR_INTERNET_DISCONNECTED|404/);
  const script = '**/parts-*.js';
  await page.route(script, async (route) => {
    await page.getByRole('heading', { name: 'Sign In' }).waitFor();
    await page.context().setOffline(true);
    await route.abort();
  });
  await page.goto(`${address}/sign-in`);
  await page.getByText('No Internet Connection').last().waitFor();
  await page.unroute(script);
  await page.context().setOffline(false);
  await button('Sign In').waitFor();

  // The server has a newer build.
  await page.route(script, (route) => route.fulfill({ status: 404 }));
  await page.reload();
  await button('Try Again').last().waitFor();
  await page.unroute(script);
  // The button stays for the finger that is on its way, while the page goes on with its start.
  await page.waitForTimeout(1000);
  await button('Try Again').last().tap();
  await button('Sign In').waitFor();
});

test('a page that has missed the editor gives way to a new one when somebody opens a product, also after a reload', async () => {
  const { page, open, allowErrors } = app();
  allowErrors(/404/);
  const script = '**/engineSide-*.js';
  // The server has a newer build.
  await page.route(script, (route) => route.fulfill({ status: 404 }));
  await open('/product-card/81');
  await page.reload();
  await Promise.all([page.waitForEvent('load'), button('Add to Cart').tap()]);
  await page.unroute(script);
  await button('Add to Cart').tap();
  await page.waitForURL(/editor/);
});

test('a page of the web site that cannot be reached offers another try', async () => {
  const { page, allowErrors } = app();
  allowErrors(/ERR_INTERNET_DISCONNECTED/);
  // As in a train's network that leads nowhere: the browser believes that it is connected.
  await page.route('**/pages/**', (route) => route.abort('internetdisconnected'));
  await button('Open menu').tap();
  await page.getByRole('link', { name: 'About' }).tap();
  await page.getByText('No Internet Connection').waitFor();
  await page.unroute('**/pages/**');
  await button('Try Again').tap();
  await page.frameLocator('iframe[src$="/about"]').getByRole('heading', { name: 'About us' }).waitFor();
  await page.getByText('No Internet Connection').waitFor({ state: 'detached' });
});

test('a link of a help page opens a screen of the app when it is pressed, and never by itself', async () => {
  const { page, open } = app();
  await open('/about');
  const link = page.frameLocator('iframe[src$="/about"]').getByRole('link', { name: /@/ });
  await link.waitFor();
  await page.getByRole('progressbar').waitFor({ state: 'detached' });
  const visited: string[] = [];
  page.on('framenavigated', (frame) => visited.push(frame.url()));
  await link.evaluate((element: HTMLAnchorElement) => {
    element.href = 'quillmere:///region';
    element.click();
    element.href = 'quillmere:///category/1';
  });
  await link.tap();
  await expect.poll(path).toMatch(/^\/category\/1/);
  expect(visited.join()).not.toContain('region');
});
