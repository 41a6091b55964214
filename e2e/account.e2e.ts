import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { type OpenApp, openApp } from './support/openApp';

const anna = { email: 'anna@example.com', password: 'sunflower' };

let app: OpenApp;
/** A phone of its own for every test, on which the app never ran. */
let page: Page;

beforeAll(async () => {
  app = await openApp();
});
afterAll(() => app?.close());

beforeEach(async () => {
  await control('reset');
  const context = await app.page
    .context()
    .browser()!
    .newContext({
      viewport: { width: 390, height: 844 },
      locale: 'en-GB',
    });
  page = await context.newPage();
  page.setDefaultTimeout(10_000);
});
afterEach(() => page.context().close());

async function control(operation: string, body: object = {}) {
  const answer = await fetch(`${app.address}/control/${operation}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });
  if (!answer.ok) throw new Error(`${operation}: ${await answer.text()}`);
}

const button = (name: string) => page.getByRole('button', { name, exact: true });
/** Screens below the shown one stay in the page. */
const field = (name: string) => page.getByLabel(name, { exact: true }).last();
const see = (text: string) => page.getByText(text).first().waitFor();
const path = () => new URL(page.url()).pathname;
const arriveAt = (wanted: string) => page.waitForURL((url) => url.pathname === wanted);
const seeTheShop = () => see('Categories');

/** Starts the app on a phone whose photos it may see, so that it asks for nothing. */
async function start(address = '/') {
  await page.goto(app.address);
  await page.waitForFunction(() => 'device' in window);
  await button('Next').waitFor();
  await page.evaluate(() => window.device?.setAccess('all'));
  await page.goto(app.address + address);
}

async function fillIn({ email, password }: { email: string; password?: string }) {
  await field('Email').fill(email);
  if (password !== undefined) await field('Password').fill(password);
}

async function signIn() {
  await fillIn(anna);
  await field('Password').press('Enter');
  await arriveAt('/profile');
}

test('a first start asks for the photos and then shows the shop', async () => {
  await page.goto(app.address);
  await button('Next').click();
  await page.getByRole('button', { name: 'Allow access to all photos' }).click();
  await seeTheShop();
});

test('who signed in is still signed in at the next start, also without a network', async () => {
  await start('/profile');
  await arriveAt('/sign-in');
  await signIn();
  await page.goto(`${app.address}/profile`);
  await see('Profile');
  expect(path()).toBe('/profile');

  await page.route(/\/(shop|editor)\//, (route) => route.abort());
  await page.goto(app.address);
  await see('No Internet Connection');
  await page.unroute(/\/(shop|editor)\//);
  await button('Try Again').click();
  await seeTheShop();
  await page.goto(`${app.address}/profile`);
  await see('Profile');
  expect(path()).toBe('/profile');
});

test.each([
  ['has run out is renewed', { token: 'access' }, undefined],
  [
    'is refused leads to the shop with the reason',
    { token: 'refresh' },
    'Your session has expired. Please sign in again.',
  ],
])('a start with a token that %s', async (_title, { token }, message) => {
  await start('/sign-in?redirect=/profile');
  await signIn();
  await control('revoke', { email: anna.email, token: 'access' });
  if (token === 'refresh') await control('revoke', { email: anna.email, token });
  await page.goto(app.address);
  if (message) await see(message);
  await seeTheShop();
  await page.goto(`${app.address}/profile`);
  await arriveAt(message ? '/sign-in' : '/profile');
});

test('a start after the account was removed leads to the shop with the reason', async () => {
  await start('/sign-in?redirect=/profile');
  await signIn();
  await control('remove-account', { email: anna.email });
  await page.goto(app.address);
  await see('Your account has been removed');
  await seeTheShop();
});

test('a wrong password keeps what was entered and can be mended', async () => {
  await start('/sign-in?redirect=/profile');
  await fillIn({ ...anna, password: 'sunshine' });
  await button('Sign In').click();
  await see('Invalid email or password');
  expect(await field('Email').inputValue()).toBe(anna.email);
  await signIn();
});

test('a sign-in without a network can be repeated once it is back', async () => {
  await start('/sign-in?redirect=/profile');
  await page.route('**/auth/login', (route) => route.abort(), { times: 1 });
  await fillIn(anna);
  await button('Sign In').click();
  await see('No Internet Connection');
  await button('Try Again').click();
  await arriveAt('/profile');
});

test('a sign-up needs the terms, and tells when the address has an account', async () => {
  await start('/sign-in?redirect=/profile');
  await button('Sign Up').click();
  await fillIn(anna);
  let isSent = false;
  page.on('request', (request) => (isSent ||= request.url().endsWith('/auth/register')));
  await button('Sign Up').last().click();
  const terms = page.getByRole('checkbox', { name: 'Terms not accepted' });
  expect(await terms.getAttribute('aria-invalid')).toBe('true');
  expect(isSent).toBe(false);

  await terms.click();
  await button('Sign Up').last().click();
  await see('An account with this email already exists');
  await fillIn({ email: 'berta@example.com' });
  await button('Sign Up').last().click();
  await arriveAt('/profile');
});

test('a password reset confirms the mail and leads back to the sign-in, which still knows where to go', async () => {
  await start('/sign-in?redirect=/profile');
  await button('Reset password').click();
  await fillIn({ email: 'nobody@example.com' });
  await button('Send Reset Link').click();
  await see('No account found with this email address');
  await fillIn({ email: anna.email });
  await button('Send Reset Link').click();
  await see('Password Reset Sent');
  await button('Back to Sign In').click();
  await arriveAt('/sign-in');
  await signIn();
});

test.each([
  ['Facebook', 'Sign in', undefined],
  ['Google', 'Sign in', undefined],
  ['Apple', 'Sign in', undefined],
  ['Facebook', 'Refuse', 'The sign-in service did not confirm your identity.'],
  ['Google', 'Cancel', 'Sign in was cancelled'],
  ['Apple', 'Cancel', 'Sign in was cancelled'],
])('%s answers "%s"', async (service, answer, message) => {
  await start('/sign-in?redirect=/profile');
  await button(`Continue with ${service}`).click();
  await page.getByRole('dialog').getByRole('button', { name: answer }).click();
  if (!message) return arriveAt('/profile');
  await see(message);
  expect(path()).toBe('/sign-in');
  await signIn();
});

test('a sign-in through another service leads on even when the account cannot be fetched', async () => {
  await start('/sign-in?redirect=/profile');
  await page.route('**/auth/me', (route) => route.abort());
  await button('Continue with Google').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sign in' }).click();
  await arriveAt('/profile');
});

test('who closes the sign-in while it is under way stays a guest', async () => {
  await start('/');
  await seeTheShop();
  await page.getByRole('button', { name: 'Open menu' }).click();
  await page.getByText('Profile').click();
  await fillIn(anna);
  await page.route('**/auth/login', async (route) => {
    await button('Go back').last().click();
    await field('Email').waitFor({ state: 'detached' });
    await route.continue();
  });
  const answer = page.waitForResponse('**/auth/login');
  await button('Sign In').click();
  await (await answer).finished();
  await page.goto(`${app.address}/profile`);
  await arriveAt('/sign-in');
  expect(await field('Email').isEditable()).toBe(true);
});

test('whoever is signed in and opens the sign-in is led on, but never out of the app', async () => {
  await start('/sign-in?redirect=/profile');
  await signIn();
  await page.goto(`${app.address}/sign-in?redirect=/messages`);
  await arriveAt('/messages');
  await page.goto(`${app.address}/sign-in?redirect=//shop.example/messages`);
  await arriveAt('/');
  await seeTheShop();
});

test('a sign-in that was not told where to lead ends in the shop; the report of it holds no credentials', async () => {
  await start('/sign-in');
  await control('reset');
  const answer = page.waitForResponse('**/auth/login');
  await fillIn(anna);
  await button('Sign In').click();
  const tokens = (await (await answer).json()) as Record<string, unknown>;
  await seeTheShop();

  let reports = '';
  await expect
    .poll(async () => (reports = await (await fetch(`${app.address}/vendors/reports.json`)).text()))
    .toContain('No redirect parameter in localParams');
  expect(reports).not.toContain(anna.password);
  const secrets = Object.values(tokens).filter((value) => typeof value === 'string' && value.length > 20);
  expect(secrets).toHaveLength(2);
  for (const secret of secrets) expect(reports).not.toContain(secret);
});
