/*
 * Follows the products that the app proposes from the user's photos, from the notification through
 * the editor to the cart. The shop's rules are set through `control`, a project is opened, and the
 * notifications that result are read from `window.shown` and pressed from there. Recording
 * therefore has to begin before the first test. The tests depend on their order: the second ends
 * with Anna signed in, and the third fills her cart.
 */
import { beforeAll, expect, test } from 'vitest';
import { addToCart } from './support/checkout';
import { forgetApp } from './support/forgetApp';
import { openProject } from './support/openProject';
import { recordNotifications } from './support/recordNotifications';
import { signIn } from './support/signIn';
import { startApp } from './support/startApp';

const app = startApp();

const button = (name: string | RegExp) => app().page.getByRole('button', { name, exact: true }).last();
/**
 * The pattern is tried on the path without its query, and may match anywhere in it unless it is
 * anchored.
 */
const arriveAt = (wanted: RegExp) => app().page.waitForURL(({ pathname }) => wanted.test(pathname));
const shown = () => app().page.evaluate(() => window.shown.map(({ body }) => body));
/** For a busy machine. */
const soon = { timeout: 60_000 };

/** Of the sample shop. Two photos fit on it. */
const mug = 81;

/** Of the cards on the screen of all propositions, without their prices. */
const readNames = () =>
  app()
    .page.getByRole('button', { name: /, (From )?£ [\d,]+(\/per item)?$/ })
    .evaluateAll((cards) => cards.map((card) => card.ariaLabel?.replace(/,[^,]*£.*/, '')));

/**
 * `names` goes to `toEqual`, so it may be an exact list, order included, or a matcher such as
 * `expect.arrayContaining`.
 */
async function seePropositions(names: unknown) {
  await app().open('/auto-creation');
  await expect.poll(readNames, soon).toEqual(names);
}

/**
 * Presses the latest notification. One must have been shown by then, so the tests wait for `shown`
 * first. The same one can be pressed again.
 */
const pressNotification = () => app().page.evaluate(() => window.shown.at(-1)!.press());

async function leaveEditorForNotification() {
  await pressNotification();
  await arriveAt(/close-editor-confirmation/);
  await button('Leave').tap();
  await arriveAt(/photo-gallery/);
}

beforeAll(() => recordNotifications(app().page));

test('a silent message during editing makes one proposition of new photos, and the project works on', async () => {
  const { page, control, address, allowErrors } = app();
  // Thumbnails of photos that are taken away.
  allowErrors(/404/);
  await page.evaluate(() => window.device?.loadSamples(10));
  // The shown page is not to follow the shop's new rules.
  await forgetApp(page);
  await control('settings', { autoCreations: 'sample' });
  const { items } = await (await fetch(`${address}/shop/offer/auto-creations`, { headers: { domain: 'gb' } })).json();
  // The sample rules are read back from the shop, and only the first is kept, so there is one kind
  // of proposition to expect.
  await control('settings', { autoCreations: items.slice(0, 1) });
  await openProject(page, { product: mug, photos: 2 });
  // Nothing has been announced so far, so what is shown later must come from the silent message.
  expect(await shown()).toEqual([]);

  await page.evaluate(() => window.device?.loadSamples(60));
  await page.evaluate(() =>
    dispatchEvent(new CustomEvent('silent-push', { detail: { propositionsGenerating: 'true' } })),
  );
  await expect.poll(shown, soon).toEqual(['Classic photobook']);
  // The slide must still be there: making the proposition may not take the project away.
  await page.getByTestId('SlideUI').first().waitFor();
  await leaveEditorForNotification();
  await seePropositions(['Classic photobook']);
});

test('an announced proposition opens after a question to who is editing, keeps what is picked by hand, and is used up for good', async () => {
  const { page, control, open } = app();
  await forgetApp(page);
  await control('settings', { autoCreations: 'sample' });
  await openProject(page, { product: mug, photos: 2 });
  await expect.poll(shown, soon).toEqual(['Gdańsk - Photo prints']);

  await pressNotification();
  await arriveAt(/close-editor-confirmation/);
  // Cancel must keep the project open. The notification is not used up by it, as the same one is
  // pressed again right after.
  await button('Cancel').tap();
  await arriveAt(/presentation/);
  await leaveEditorForNotification();
  await page.getByText('Set the number of photos:').waitFor();
  // A choice made by hand is what can now be lost, so going back has to ask first.
  await page.getByTestId('photo-grid').getByRole('button').first().tap();
  await button('Go back').tap();
  await arriveAt(/close-editor-confirmation/);
  await button('Cancel').tap();
  await arriveAt(/photo-gallery/);
  await button('Next').tap();
  await page.getByTestId('SlideUI').first().waitFor();
  // What comes up under a finger takes no touch, so on a busy machine the first one may be lost.
  const goBack = async () => {
    await button('Go back').tap();
    return page.waitForURL(/photo-gallery$/, { timeout: 20_000 }).then(
      () => true,
      () => false,
    );
  };
  await expect.poll(goBack, soon).toBe(true);
  // Its own album has ended; more photos are in the phone's.
  await button('Recent').waitFor();

  const prints = 'Gdańsk - Photo prints';
  await seePropositions(expect.arrayContaining(['Classic photobook']));
  // The list after the prints were used, kept as the standard for what the account may see from
  // here on.
  const left = await readNames();
  expect(left).not.toContain(prints);

  await open('/sign-in');
  await signIn(page);
  // Signing in must not bring back the proposition that was used up as a guest.
  await seePropositions(left);
  await open('/profile');
  // The app starts anew.
  await Promise.all([page.waitForEvent('load'), button('Sign Out').tap()]);
  // The phone's next guest begins anew, and leaves nothing double behind.
  await seePropositions(expect.arrayContaining([prints]));
  // Matched with its price, as that is part of the button's name. Exactly one shows that the new
  // guest's propositions were not added to those of the one before.
  expect(await button(/^Gdańsk - Photo prints, From £ [\d,]+\/per item$/).count()).toBe(1);
  await open('/sign-in');
  await signIn(page);
  // The guest in between was offered the prints again, but for Anna they must stay used up.
  await seePropositions(left);
});

test('the cart suggests products with the photos of what was ordered, each at today’s price and a press away', async () => {
  const { page, open } = app();
  // Anna is still signed in.
  await openProject(page, { product: mug, photos: 2 });
  await addToCart(page);
  await button('Add Selected').tap();
  await arriveAt(/^\/cart$/);
  await button('Photo canvas, £ 14,99').waitFor();
  // Changes the price in the shop's own answer and leaves the rest alone. The data write it with a
  // point, while the buttons show a comma.
  await page.route('**/shop/offer', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll('14.99', '16.99') });
  });
  await open('/auto-creation');
  await button('Photo canvas, £ 16,99').waitFor();
  await open('/cart');
  // The suggestion was in the cart before at £ 14,99, so the price has to be taken from the
  // present offer and not kept with the suggestion.
  await button('Photo canvas, £ 16,99').waitFor();
  await button(/^Order/).tap();
  await arriveAt(/cross-selling/);
  // Its name is as good as its picture and its button.
  await page.getByText('Photo canvas', { exact: true }).last().tap();
  await arriveAt(/presentation/);
  await page.getByText('Orientation').waitFor();
  await addToCart(page);
  await button('Add Selected').tap();
  // The mug from the beginning and the canvas that was suggested.
  await page.getByText('Cart Items: 2').last().waitFor();
});
