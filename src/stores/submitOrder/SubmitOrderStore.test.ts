/*
 * Checks how an open project gets to the cart, against hand-made stores and without a shop or a
 * device. Many fakes, the toast and the router write into the shared list steps, so one array
 * shows which calls were made and in what order. openProject builds the store from a Situation
 * whose defaults describe a project that goes through, and a test states just what differs. Some
 * tests replace members of the returned root afterwards, which works because the store looks them
 * up when it needs them.
 */
import { observable, runInAction } from 'mobx';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { EditorMode } from '@/common/EditorMode';
import { LoadingState } from '@/common/LoadingState';
import { Utilities } from '@/common/Utilities';
import { installTexts } from '@/i18n/t';
import { NavigationPromises } from '@/platform/navigationPromises';
import { toast } from '@/platform/toast';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { callsOf, fakeServices } from '../../../tests/fakeServices';
import { router } from '../../../tests/expo-router';
import { SubmitOrderStore, type SubmitOrderStoreOwner } from './SubmitOrderStore';

// The expected messages are in English, so the texts must be there before a test compares them.
await installTexts('en', 'quillmere');
const { LOADING, DONE, ERROR, NO_CONNECTION } = LoadingState;

const steps: string[] = [];
/**
 * Makes a function that writes its text down when it is called, not when it is made, and then
 * returns the given result. The async fakes call it at once, as in note('save', saves)(), so the
 * step is noted as they start.
 */
const note =
  <Result>(text: string, result?: Result) =>
  () => {
    steps.push(text);
    return result as Result;
  };

beforeEach(() => {
  steps.length = 0;
  vi.restoreAllMocks();
  vi.spyOn(toast, 'show').mockImplementation(({ text1 }) => void steps.push(text1));
  router.dismissTo.mockImplementation((path: string) => steps.push(`open ${path}`));
  router.push.mockImplementation((path: string) => steps.push(`open ${path}`));
});

/**
 * What a test may change about the project and the answers around it. Whatever is left out takes
 * the default from openProject.
 */
interface Situation {
  mode?: EditorMode;
  isPrints?: boolean;
  photos?: number;
  pages?: number;
  pagesSettings?: { pagesFrom?: number; pagesTo?: number };
  minimum?: number;
  isSignedIn?: boolean;
  /**
   * With false, saveProject resolves to false and the save state reads NO_CONNECTION.
   */
  saves?: boolean;
  /** Of a project that the cart held when it was opened. */
  isInCart?: boolean;
  isOrdered?: boolean;
  /**
   * What fetchPurchasedCarts resolves to; false plays a shop that gives no answer about purchases.
   */
  hasHistory?: boolean;
  /**
   * What refreshQuietly resolves to; with false the cart at hand may be older than a purchase made
   * elsewhere.
   */
  isCartFresh?: boolean;
  addons?: { isAnyAddonAvailable: boolean; isEveryAddonSelected: boolean };
}

/** A book of 24 pages with 30 photos. */
function openProject({ isPrints = false, isSignedIn = true, saves = true, ...situation }: Situation = {}) {
  const order = { id: 5, sumPrice: { value: 9, currency: 'GBP' }, isAnyAddonAvailable: false, ...situation.addons };
  const root = {
    services: fakeServices(),
    editorStore: {
      mode: situation.mode ?? EditorMode.NEW,
      product: { displayName: 'Classic' },
      productFamily: { id: '114', productType: 'photobook' },
      project: { id: 'p1', globalParameters: { pagesSettings: situation.pagesSettings } },
      presentation: { numberOfUsedPhotos: situation.photos ?? 30, numberOfPages: situation.pages ?? 24 },
      photosLimits: { min: situation.minimum ?? 0 },
      projectPhotos: { getIds: () => ['a', 'b'] },
      virtualProductHash: 'hash',
      propositionId: 'proposition',
      saveProjectLoadingState: saves ? DONE : NO_CONNECTION,
      validation: { validateProject: note('validate', true) },
      // Gives the same answer for whatever type is asked about, which is enough as long as the
      // store asks about prints alone.
      isProductType: () => isPrints,
      saveProject: async () => note('save', saves)(),
      setSaveProjectLoadingState: () => undefined,
    },
    cartStore: {
      addOrder: async () => note('add to cart', order)(),
      setAddOrderLoadingState: () => undefined,
      clearCrossSellingPageAsVisited: note('offer more'),
      refreshQuietly: async () => situation.isCartFresh ?? true,
      // Only an explicit false takes the order out of the cart; a situation that does not mention
      // it finds the order there.
      getOrderByUuid: () => (situation.isInCart === false ? undefined : order),
    },
    purchasesStore: {
      fetchPurchasedCarts: async () => situation.hasHistory ?? true,
      hasOrdered: () => situation.isOrdered ?? false,
    },
    authStore: observable({ isSignedIn, isRestartingApp: false }),
    myProjectsStore: {
      saveThatProjectWasAddedToCart: note('remember as ordered'),
      removeLocalProject: note('forget the copy on the device'),
    },
    smartStore: {
      crossSelling: {
        generateProposition: async () => note('propose more')(),
        removeProjectFromPropositions: note('forget the proposition'),
      },
    },
  };
  // The fakes hold just a part of what the owner type asks for, hence the cast. assets is absent,
  // for instance, which the store takes as no layout on its way.
  return { root, store: new SubmitOrderStore(root as unknown as SubmitOrderStoreOwner) };
}

test('a project is saved, put in the cart and kept no longer on the device before the cart shows', async () => {
  const { store, root } = openProject();
  await store.submitOrder();
  // The order of the steps is part of the promise: the copy on the device may go only after the
  // cart has taken the order.
  expect(steps).toEqual([
    'validate',
    'save',
    'add to cart',
    'remember as ordered',
    'forget the copy on the device',
    'propose more',
    'offer more',
    'open /cart',
  ]);
  expect(store.submitOrderLoadingState).toBe(DONE);
  expect(callsOf(root.services.analytics, 'addToCart')[0]?.[0]).toMatchObject({ af_price: 9, af_currency: 'GBP' });
});

// The last column is the value of showOnlyNotSelected in the path that opens after the cart;
// undefined means that no screen for add-ons opens.
test.each([
  ['a new order with add-ons to choose', EditorMode.NEW, true, 'false'],
  ['an order from the cart that lacks some', EditorMode.EDIT_FROM_CART, false, 'true'],
  ['an order from the cart that has them all', EditorMode.EDIT_FROM_CART, true, undefined],
])('%s leads on accordingly', async (_case, mode, isEveryAddonSelected, showOnlyNotSelected) => {
  const { store } = openProject({ mode, addons: { isAnyAddonAvailable: true, isEveryAddonSelected } });
  await store.submitOrder();
  const addons = `open /cart/addons/5?showOnlyNotSelected=${showOnlyNotSelected}`;
  expect(steps.filter((step) => step.startsWith('open'))).toEqual([
    'open /cart',
    ...(showOnlyNotSelected ? [addons] : []),
  ]);
});

// The second mode belongs here because openProject sets a propositionId. With null the project
// would count as the customer's own and lead to new suggestions.
test.each([
  ['at once', EditorMode.EDIT_FROM_CROSS_SELLING],
  ['later', EditorMode.EDIT_FROM_MY_PROJECTS],
])('a proposition that was ordered %s is proposed no longer', async (_when, mode) => {
  const { store } = openProject({ mode });
  await store.submitOrder();
  expect(steps).toContain('forget the proposition');
  expect(steps).not.toContain('propose more');
});

// The limits lie just beyond the default 30 photos and 24 pages: a minimum of 32 lacks 32 - 30 = 2
// photos, 30 prints exceed 29, and 24 pages are more than 22 but fewer than 26.
test.each<[string, Situation, string]>([
  ['too few photos', { minimum: 32 }, 'Select at least 32 photos (2 more)'],
  ['too many prints', { isPrints: true, pagesSettings: { pagesTo: 29 } }, 'Maximum number of photos reached'],
  ['too many pages', { pagesSettings: { pagesTo: 22 } }, 'Maximum number of pages reached'],
  ['too few pages', { pagesSettings: { pagesFrom: 26 } }, 'Minimum number of pages reached'],
])('a project with %s is refused with a message and without progress', async (_case, situation, message) => {
  const { store } = openProject(situation);
  const submission = store.submitOrder();
  // Read before the promise is awaited. The submission runs at once up to its first wait, so
  // progress that came too early would already show here.
  expect(store.submitOrderLoadingState).toBe(DONE);
  await submission;
  // The message stands alone, so a project beyond a limit does not even reach validateProject.
  expect(steps).toEqual([message]);
});

test.each([
  ['arrives before anything is checked', false, ['empty slots']],
  ['and then fails is not replaced by the old one', true, []],
])('a layout on its way %s', async (_case, hasLayoutFailed, expected) => {
  const { store, root } = openProject();
  // Must be observable: the store waits with when, which would never notice a change in a plain
  // object.
  const assets = observable({ isApplyingLayout: true, hasLayoutFailed: false });
  Object.assign(root.editorStore, { assets });
  const submission = store.submitOrder();
  await Promise.resolve();
  expect([steps, store.submitOrderLoadingState]).toEqual([[], LOADING]);
  // Replaced while the submission waits, which proves that the validation looks at the project
  // after the layout is there. When the layout fails, it is not asked at all.
  root.editorStore.validation.validateProject = note('empty slots', false);
  // One action changes both values, so whoever observes them sees the end of the layout together
  // with its outcome.
  runInAction(() => Object.assign(assets, { isApplyingLayout: false, hasLayoutFailed }));
  await submission;
  expect([steps, store.submitOrderLoadingState]).toEqual([expected, DONE]);
});

// The last column tells whether the project is saved. A refusal needs a purchase that the shop has
// confirmed and no order for the project in a cart that was freshly fetched. Where one answer is
// missing, an unknown purchase lets the project pass, but an unknown cart does not.
test.each<[string, Situation, boolean]>([
  ['was ordered on another device meanwhile', { isInCart: false, isOrdered: true }, false],
  [
    'was ordered before its copy on the device was opened again',
    { mode: EditorMode.EDIT_FROM_MY_PROJECTS, isInCart: false, isOrdered: true },
    false,
  ],
  [
    'was ordered on another device, while the cart of before that is all there is',
    { isOrdered: true, isCartFresh: false },
    false,
  ],
  ['was ordered before and is in the cart again', { isOrdered: true }, true],
  ['was only taken out of the cart', { isInCart: false }, true],
  [
    'may have been ordered, while the shop does not tell',
    { isInCart: false, isOrdered: true, hasHistory: false },
    true,
  ],
])('a project that %s', async (_case, situation, isSaved) => {
  // A new project would skip the question about earlier orders, so the mode here is that of a
  // reopened one. The situation is spread last and may replace it.
  const { store } = openProject({ mode: EditorMode.EDIT_FROM_CART, ...situation });
  await store.submitOrder();
  expect([steps.includes('save'), steps.at(-1)]).toEqual([isSaved, isSaved ? 'open /cart' : 'Already ordered']);
  expect(store.submitOrderLoadingState).toBe(DONE);
});

test('a slow shop is heard when another device has ordered the project', async () => {
  vi.useFakeTimers();
  // Registered at once, so that real timers return even when the test fails.
  onTestFinished(() => void vi.useRealTimers());
  const { store, root } = openProject({ mode: EditorMode.EDIT_FROM_CART, isInCart: false, isOrdered: true });
  root.cartStore.refreshQuietly = () => Utilities.sleep(50_000).then(() => true);
  root.purchasesStore.fetchPurchasedCarts = () => Utilities.sleep(50_000).then(() => true);
  const submission = store.submitOrder();
  // The purchases are asked for first and the cart after them, which takes 50,000 + 50,000 ms.
  // With less the submission would still be waiting.
  await vi.advanceTimersByTimeAsync(100_000);
  await submission;
  expect(steps).toEqual(['validate', 'Already ordered']);
});

test('questions about the cart that nobody answers hold up no project that was never ordered, nor does what else to suggest', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { store, root } = openProject({ mode: EditorMode.EDIT_FROM_MY_PROJECTS });
  const neverAnswer = () => new Promise<never>(() => undefined);
  // isOrdered is false by default, so the purchases settle the matter and this question is not
  // asked on the way to the save.
  root.cartStore.refreshQuietly = neverAnswer;
  root.smartStore.crossSelling.generateProposition = neverAnswer;
  void store.submitOrder();
  await vi.advanceTimersByTimeAsync(0);
  expect(steps).toContain('save');
  // The suggestions never arrive, so the cart can open only because the store stops waiting for
  // them within this time.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(steps.at(-1)).toBe('open /cart');
});

test('limits of 0 are none', async () => {
  // Taken literally, 24 pages would be too many for a pagesTo of 0.
  const { store } = openProject({ pagesSettings: { pagesFrom: 0, pagesTo: 0 } });
  await store.submitOrder();
  expect(steps.at(-1)).toBe('open /cart');
});

test('a guest signs in first, and one who does not stays in the editor', async () => {
  const signIn = vi.spyOn(NavigationPromises, 'navigateWithPromise').mockResolvedValueOnce(false);
  const { store, root } = openProject({ isSignedIn: false });
  const submission = store.submitOrder();
  expect(store.submitOrderLoadingState).toBe(LOADING);
  await submission;
  // The validation comes before the sign-in, so nobody has to sign in for a project that is then
  // refused.
  expect(steps).toEqual(['validate', 'Please sign in to continue']);
  expect(store.submitOrderLoadingState).toBe(DONE);

  // The assignment does two things: it signs in, which the store checks again before it saves, and
  // its value true is the answer of the sign-in screens. An answer of true alone would end the
  // submission without a save.
  signIn.mockImplementationOnce(async () => (root.authStore.isSignedIn = true));
  await store.submitOrder();
  expect(steps.at(-1)).toBe('open /cart');
});

test('nothing is sent in the name of somebody else who has signed in instead', async () => {
  const { store, root } = openProject({ isSignedIn: false });
  vi.spyOn(NavigationPromises, 'navigateWithPromise').mockImplementationOnce(async () => {
    // isRestartingApp changes while the store still waits for the sign-in, so the submission is
    // cancelled before this answer is used.
    runInAction(() => Object.assign(root.authStore, { isSignedIn: true, isRestartingApp: true }));
    return true;
  });
  await expect(store.submitOrder()).rejects.toSatisfy((error) => ErrorHandler.isCanceled(error));
  // A cancelled flow ends like a return and passes over the catch in the store, so the state stays
  // LOADING instead of turning to ERROR.
  expect([steps, store.submitOrderLoadingState]).toEqual([['validate'], LOADING]);
});

test('a save that fails ends the submission in its state, and the project is not ordered', async () => {
  const { store } = openProject({ saves: false });
  await store.submitOrder();
  expect(steps).toEqual(['validate', 'save']);
  expect(store.submitOrderLoadingState).toBe(NO_CONNECTION);
  store.resetLoadingState();
  expect(store.submitOrderLoadingState).toBe(DONE);
});

test('whatever breaks on the way to the cart, the editor does not stay covered by the progress', async () => {
  const { store, root } = openProject();
  // A rejection, unlike a save that resolves to false, ends in the catch of the store: it is
  // logged once, and submitOrder itself still resolves.
  root.cartStore.addOrder = () => Promise.reject(new Error('unreadable'));
  await store.submitOrder();
  expect([store.submitOrderLoadingState, callsOf(root.services.errorTracking, 'logError').length]).toEqual([ERROR, 1]);
});
