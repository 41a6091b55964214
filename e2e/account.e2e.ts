import { beforeEach, expect, test } from 'vitest';
import { forgetApp } from './support/forgetApp';
import { loseAnswer } from './support/loseAnswer';
import { seeBriefly } from './support/seeBriefly';
import { startApp } from './support/startApp';

const anna = { email: 'anna@example.com', password: 'sunflower' };

const app = startApp();

const forgetTheApp = () => forgetApp(app().page);

beforeEach(async () => {
  const { page, control, allowErrors } = app();
  // Most tests have a request refused or cut off.
  allowErrors(/^Failed to load resource/);
  await page.unrouteAll();
  await forgetTheApp();
  await control('reset', {});
});

const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
/** Screens below the shown one stay in the page. */
const field = (name: string) => app().page.getByLabel(name, { exact: true }).last();
const see = (text: string) => app().page.getByText(text).first().waitFor();
const path = () => new URL(app().page.url()).pathname;
const arriveAt = (wanted: string) => expect.poll(path).toBe(wanted);
const seeTheShop = () => see('Categories');

async function fillIn({ email, password }: { email: string; password?: string }) {
  await field('Email').fill(email);
  if (password !== undefined) await field('Password').fill(password);
}

async function signIn() {
  await fillIn(anna);
  await field('Password').press('Enter');
  await arriveAt('/profile');
}

/** Else the page itself may still ask for something, and be the one that hears of what happens next. */
const leaveApp = () => app().page.goto(`${app().address}/control/health`);

/** At a start that finds the session ended, the app says so and starts once more. */
async function openWithoutSession(message: string) {
  const { page, open } = app();
  const isRestarted = () => {
    const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    return start?.type === 'reload';
  };
  await Promise.all([open('/'), seeBriefly(page, message)]);
  await page.waitForFunction(isRestarted);
}

async function expectToBeSignedIn() {
  await app().open('/profile');
  await app().page.getByRole('heading', { name: 'Profile' }).waitFor();
  expect(path()).toBe('/profile');
}

/** A button of the sheet that stands for another service. */
const answerSheet = (answer: string) => app().page.getByRole('dialog').getByRole('button', { name: answer }).tap();

test('a first start asks for the photos and then shows the shop', async () => {
  await app().open('/');
  await app().page.evaluate(() => window.device?.resetAccess());
  await forgetTheApp();
  await app().open('/');
  await button('Next').tap();
  await app().page.getByRole('button', { name: 'Allow access to all photos' }).tap();
  await arriveAt('/');
  await seeTheShop();
});

test('who signed in is still signed in at the next start', async () => {
  await app().open('/profile');
  await arriveAt('/sign-in');
  await signIn();
  await expectToBeSignedIn();
});

test('a start without a network signs nobody out, and the shop can be tried again', async () => {
  await app().open('/sign-in?redirect=/profile');
  await signIn();
  await app().page.route(/\/(shop|editor)\//, (route) => route.abort());
  await app().open('/');
  await see('No Internet Connection');
  await app().page.unroute(/\/(shop|editor)\//);
  await button('Try Again').tap();
  await seeTheShop();
  await expectToBeSignedIn();
});

test.each([
  ['has run out is renewed', ['access'], '/profile'],
  ['is refused leads to the shop with the reason', ['access', 'refresh'], '/sign-in'],
])('a start with a token that %s', async (_title, tokens, wanted) => {
  await app().open('/sign-in?redirect=/profile');
  await signIn();
  await leaveApp();
  for (const token of tokens) await app().control('revoke', { email: anna.email, token });
  if (wanted === '/profile') await app().open('/');
  else await openWithoutSession('Your session has expired. Please sign in again.');
  await seeTheShop();
  await app().open('/profile');
  await arriveAt(wanted);
});

test('a start after the account was removed leads to the shop with the reason', async () => {
  await app().open('/sign-in?redirect=/profile');
  await signIn();
  await leaveApp();
  await app().control('remove-account', { email: anna.email });
  await openWithoutSession('Your account has been removed');
  await seeTheShop();
});

test('a wrong password keeps what was entered and can be mended', async () => {
  await app().open('/sign-in?redirect=/profile');
  await fillIn({ ...anna, password: 'sunshine' });
  await button('Sign In').tap();
  await see('Invalid email or password');
  expect(await field('Email').inputValue()).toBe(anna.email);
  const boxes = await app().page.getByTestId('inputBox').all();
  const shifts = await Promise.all(boxes.map((box) => box.evaluate(({ scrollTop }) => scrollTop)));
  expect(shifts, 'how far the typed text moved in its box').toEqual([0, 0]);
  await signIn();
});

test('a sign-in without a network can be repeated once it is back', async () => {
  await app().open('/sign-in?redirect=/profile');
  await app().page.route('**/auth/login', (route) => route.abort(), { times: 1 });
  await fillIn(anna);
  await button('Sign In').tap();
  await see('No Internet Connection');
  await button('Try Again').tap();
  await arriveAt('/profile');
});

test('a sign-up needs the terms, tells when the address has an account, and outlives a lost answer', async () => {
  await app().open('/sign-up?redirect=/profile');
  await app().page.getByLabel('Go back').last().tap();
  await button('Sign Up').tap();
  // The first mistake comes first, though the terms lack as well.
  await fillIn({ email: 'anna@', password: 'not hers' });
  await button('Sign Up').tap();
  const isFocused = (element: Element) => element === document.activeElement;
  await expect.poll(() => app().page.getByLabel('Email').last().evaluate(isFocused)).toBe(true);
  await fillIn({ ...anna, password: 'not hers' });
  let isSent = false;
  app().page.on('request', (request) => (isSent ||= request.url().endsWith('/auth/register')));
  await button('Sign Up').tap();
  const terms = app().page.getByRole('checkbox', { name: 'Terms not accepted' });
  await expect.poll(() => terms.getAttribute('aria-invalid')).toBe('true');
  await expect.poll(() => terms.evaluate(isFocused)).toBe(true);
  expect(isSent).toBe(false);

  await terms.tap();
  await button('Sign Up').tap();
  await see('An account with this email already exists');
  await fillIn({ email: 'berta@example.com' });
  await loseAnswer(app().page, '**/auth/register');
  await button('Sign Up').tap();
  await see('No Internet Connection');
  await button('Try Again').tap();
  await arriveAt('/profile');
});

test('a password reset confirms the mail and leads back to the sign-in, which still knows where to go', async () => {
  await app().open('/sign-in?redirect=/profile');
  await button('Reset password').tap();
  await fillIn({ email: 'nobody@example.com' });
  await button('Send Reset Link').tap();
  await see('No account found with this email address');
  await fillIn({ email: anna.email });
  await button('Send Reset Link').tap();
  await see('Password Reset Sent');
  await button('Back to Sign In').tap();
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
  await app().open('/sign-in?redirect=/profile');
  await button(`Continue with ${service}`).tap();
  await answerSheet(answer);
  if (!message) return arriveAt('/profile');
  await see(message);
  expect(path()).toBe('/sign-in');
  await signIn();
});

test('a sign-in through another service leads on even when the account cannot be fetched', async () => {
  await app().open('/sign-in?redirect=/profile');
  await app().page.route('**/auth/me', (route) => route.abort());
  await button('Continue with Google').tap();
  await answerSheet('Sign in');
  await arriveAt('/profile');
});

test('who closes the sign-in while it is under way stays a guest', async () => {
  await app().open('/');
  await seeTheShop();
  await app().page.getByRole('button', { name: 'Open menu' }).tap();
  await app().page.getByText('Profile').tap();
  await fillIn(anna);
  await app().page.route('**/auth/login', async (route) => {
    await button('Go back').tap();
    await field('Email').waitFor({ state: 'detached' });
    await route.continue();
  });
  const answer = app().page.waitForResponse('**/auth/login');
  await button('Sign In').tap();
  await (await answer).finished();
  await app().open('/profile');
  await arriveAt('/sign-in');
  expect(await field('Email').isEditable()).toBe(true);
});

test('whoever is signed in and opens the sign-in is led on, but never out of the app', async () => {
  await app().open('/sign-in?redirect=/profile');
  await signIn();
  await app().open('/sign-in?redirect=/messages');
  await arriveAt('/messages');
  await app().open('/sign-in?redirect=//shop.example/messages');
  await arriveAt('/');
  await seeTheShop();
});

test('a guest whom a message leads to the sign-in can go back to the shop', async () => {
  const { page, open } = app();
  await open('/');
  await seeTheShop();
  await page.evaluate(() => dispatchEvent(new CustomEvent('push-click', { detail: { path: '/messages' } })));
  await arriveAt('/sign-in');
  await button('Go back').tap();
  await arriveAt('/');
  await button('Open menu').tap();
});

test('a sign-in that was not told where to lead ends in the shop; the report of it holds no credentials', async () => {
  await app().open('/sign-in');
  const answer = app().page.waitForResponse('**/auth/login');
  await fillIn(anna);
  await button('Sign In').tap();
  const tokens = (await (await answer).json()) as Record<string, unknown>;
  await seeTheShop();

  let reports = '';
  await expect
    .poll(async () => (reports = await (await fetch(`${app().address}/vendors/reports.json`)).text()))
    .toContain('No redirect parameter in localParams');
  expect(reports).not.toContain(anna.password);
  const secrets = Object.values(tokens).filter((value) => typeof value === 'string' && value.length > 20);
  expect(secrets).toHaveLength(2);
  for (const secret of secrets) expect(reports).not.toContain(secret);
});

test('another tab starts again when somebody signs in here, and when the region changes', async () => {
  const { page, address, open } = app();
  const other = await page.context().newPage();
  try {
    const heading = (name: string) => other.getByRole('heading', { name }).waitFor();
    await other.goto(address);
    await heading('Categories');
    await other.evaluate(() => Object.assign(window, { isSamePage: true }));
    await open('/sign-in?redirect=/profile');
    await signIn();
    await other.waitForFunction(() => !('isSamePage' in window));
    await heading('Categories');

    await open('/region/confirmation?region=fr');
    await button('Confirm').tap();
    await heading('Catégories');
  } finally {
    await other.close();
  }
});
