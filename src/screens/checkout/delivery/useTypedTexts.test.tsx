/*
 * Tests how useTypedTexts joins what was typed into a delivery form with what the account holds,
 * over several visits to the forms. The forms run as hooks on a real User and DeliveryFormStore,
 * with small observable objects in place of the user and cart stores. All visits of one
 * startCheckout share these stores, so what one visit types is there for the next. Each test
 * begins with a checkout of its own, and its visits must be awaited in order.
 */
import { act, renderHook } from '@testing-library/react';
import { observable, observableRef, runInAction } from 'mobx';
import type { ReactNode } from 'react';
import type { FieldValues, UseFormRegister } from 'react-hook-form';
import { beforeAll, expect, test } from 'vitest';
import { installTexts } from '@/i18n/t';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import { DeliveryFormStore } from '@/stores/deliveryForm/DeliveryFormStore';
import { User } from '@/stores/user/User';
import { RootStoreProvider } from '@/stores/useStores';
import { deliveryAddressSchema, pickupRecipientSchema } from './deliveryRules';
import { useTypedTexts } from './useTypedTexts';

beforeAll(() => installTexts('en', 'quillmere'));

const anna = { firstName: 'Anna', lastName: 'Nowak', phone: '600100200' };
const home = { street: 'Lipowa', houseNumber: '12/3', postCode: '30-001', city: 'Kraków' };

/**
 * This and readAddress stand outside the hooks because useTypedTexts has the reader among the
 * dependencies of an effect. A new function at each render would run that effect, which can reset
 * the fields, again and again.
 */
const readRecipient = (user: User | null) => ({
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  phone: user?.phone ?? '',
});
const readAddress = (user: User | null) => ({
  ...readRecipient(user),
  street: user?.street ?? '',
  houseNumber: user?.houseNumber ?? '',
  postCode: user?.postCode ?? '',
  city: user?.city ?? '',
});

function useRecipientForm(user: User | null) {
  const form = useSchemaForm({
    schema: pickupRecipientSchema,
    defaultValues: readRecipient(user),
    onSubmit: async () => undefined,
  });
  // The schema is the one the form validates with; here it also gives the spelling in which the
  // typed texts are kept.
  useTypedTexts('recipient', form, pickupRecipientSchema, readRecipient);
  return form;
}

function useAddressForm(user: User | null) {
  const form = useSchemaForm({
    schema: deliveryAddressSchema,
    defaultValues: readAddress(user),
    onSubmit: async () => undefined,
  });
  useTypedTexts('address', form, deliveryAddressSchema, readAddress);
  return form;
}

/** A customer who opens and leaves the forms. */
function startCheckout() {
  const user = new User({ id: 7, hash: 'h', email: null, isTester: false });
  user.updateFromJSON({ ...anna, ...home });
  /** What another device has told the shop. */
  let news = {};
  // Answers in a microtask, after the form has first rendered. The news are read only then, so
  // what changeElsewhere sets before a visit arrives during it.
  const ask = () =>
    Object.assign(
      Promise.resolve().then(() => user.updateFromJSON(news)),
      { cancel: () => undefined },
    );
  // Held by reference, so the store has the very User that changeAccount updates, and holdAccount
  // can put null in its place.
  const userStore = observable({ user: user as User | null, renewUser: ask, fetchUser: ask }, { user: observableRef });
  const cartStore = observable({ id: 70 });
  const lifetime = new AbortController().signal;
  const deliveryFormStore = new DeliveryFormStore({ cartStore, userStore, lifetime });
  const stores = { userStore, deliveryFormStore, services: {} } as never;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <RootStoreProvider value={stores}>{children}</RootStoreProvider>
  );
  /** Types into the form, if anything, and leaves it. Tells what it showed once the account had answered. */
  const visit = async (
    useForm: typeof useRecipientForm | typeof useAddressForm,
    texts: object = {},
    isTypedAtOnce = false,
  ) => {
    // Registers the fields as inputs would, because useTypedTexts keeps only updates of the type
    // 'change'. Calling setValue instead would look like filling and not like typing.
    const useFields = () => {
      const { control, getValues } = useForm(userStore.user);
      const register = control.register as UseFormRegister<FieldValues>;
      return { getValues, fields: new Map(Object.keys(getValues()).map((name) => [name, register(name)])) };
    };
    const { result, unmount } = renderHook(useFields, { wrapper });
    const type = async () => {
      for (const [name, value] of Object.entries(texts)) {
        await act(async () => result.current.fields.get(name)?.onChange({ type: 'change', target: { name, value } }));
      }
    };
    if (isTypedAtOnce) await type();
    // An empty act gives the account time to answer and lets the effects that follow run.
    await act(async () => undefined);
    // Copied before the later typing, so a visit tells what the form showed on opening. With
    // isTypedAtOnce the texts are already in it.
    const shown = { ...result.current.getValues() };
    if (!isTypedAtOnce) await type();
    unmount();
    return shown;
  };
  return {
    visitRecipient: (texts?: Partial<typeof anna>) => visit(useRecipientForm, texts),
    visitAddress: (texts?: Partial<typeof anna & typeof home>) => visit(useAddressForm, texts),
    typeAddressAtOnce: (texts: Partial<typeof home>) => visit(useAddressForm, texts, true),
    changeAccount: (values: object) => act(() => user.updateFromJSON(values)),
    changeElsewhere: (values: object) => (news = values),
    holdAccount: (isHeld: boolean) => act(() => runInAction(() => void (userStore.user = isHeld ? user : null))),
    cartStore,
  };
}

test('a form that is opened again shows what was typed, also nothing, and else the account', async () => {
  const { visitRecipient, changeAccount } = startCheckout();
  await visitRecipient();
  changeAccount({ firstName: 'Hanna' });
  // The empty phone differs from the account's 600100200, so it counts as typed, and the next
  // visit shows it empty instead of falling back to the account.
  expect(await visitRecipient({ lastName: 'Reed', phone: '' })).toEqual({ ...anna, firstName: 'Hanna' });
  expect(await visitRecipient({ phone: '7' })).toEqual({ firstName: 'Hanna', lastName: 'Reed', phone: '' });
  expect(await visitRecipient()).toEqual({ firstName: 'Hanna', lastName: 'Reed', phone: '7' });
});

test('it follows the account again once that has what was typed, however it is spelled there', async () => {
  const { visitAddress, changeAccount } = startCheckout();
  const friend = { lastName: "O'Neil", phone: '700 800 900', street: 'Długa' };
  // The curly apostrophe, the no-break spaces and the invisible mark at the end are gone once the
  // schema has parsed the texts, which then equal those of friend.
  await visitAddress({ ...friend, lastName: 'O’Neil', phone: '700\u00a0800\u00a0900\u202c' });
  changeAccount(friend);
  changeAccount(anna);
  // With nothing typed left to cover them, name and phone follow the account back to Anna. The
  // street stays because anna brings none.
  expect(await visitAddress()).toEqual({ ...anna, ...home, street: 'Długa' });
});

test('a later address in the account takes the place of all that was typed with another one', async () => {
  const { visitAddress, changeAccount, changeElsewhere } = startCheckout();
  const grace = { firstName: 'Grace', street: 'Długa' };
  await visitAddress(grace);
  // A confirmed pickup, and an address that was saved as it was.
  changeAccount({ lastName: 'Reed', phone: '700800900' });
  // The same postcode without its dash is no new address, so the typed texts survive this, as they
  // do the name and phone above.
  changeAccount({ postCode: '30001' });
  const account = { ...anna, ...home, lastName: 'Reed', phone: '700800900', postCode: '30001' };
  expect(await visitAddress()).toEqual({ ...account, ...grace });
  changeAccount({ houseNumber: '7' });
  // The new house number has dropped the typed texts, so the account shows alone. They are typed
  // once more here for the next step.
  expect(await visitAddress(grace)).toEqual({ ...account, houseNumber: '7' });
  // The form hears of it only while it opens.
  changeElsewhere({ city: 'Gdynia' });
  expect(await visitAddress()).toEqual({ ...account, houseNumber: '7', city: 'Gdynia' });
});

test('what is typed before the account has answered stays', async () => {
  const { typeAddressAtOnce, changeElsewhere } = startCheckout();
  changeElsewhere({ city: 'Gdynia' });
  // The street is typed before the answer with Gdynia. It stays because isTypedInto holds the
  // reset back, while the untouched city still takes its new value.
  expect(await typeAddressAtOnce({ street: 'Długa' })).toEqual({ ...anna, ...home, city: 'Gdynia', street: 'Długa' });
});

test('a later name in the account does so with the recipient, but a later address does not', async () => {
  const { visitRecipient, changeAccount } = startCheckout();
  await visitRecipient({ firstName: 'Grace' });
  changeAccount({ street: 'Długa' });
  expect(await visitRecipient()).toEqual({ ...anna, firstName: 'Grace' });
  changeAccount({ lastName: 'Lis' });
  // The new last name also drops the typed first name, so Grace becomes Anna again. The street
  // before it changed nothing, as this form has no such field.
  expect(await visitRecipient()).toEqual({ ...anna, lastName: 'Lis' });
});

test('an account that arrives after the typing is no later one', async () => {
  const { visitAddress, holdAccount } = startCheckout();
  // Without a user each field of the account reads as an empty text, and the street is typed
  // against that.
  holdAccount(false);
  await visitAddress({ street: 'Długa' });
  holdAccount(true);
  // The user's arrival changes every field from empty to filled. Were that taken for a later
  // address, the typed street would be lost.
  expect(await visitAddress()).toEqual({ ...anna, ...home, street: 'Długa' });
});

test('the next cart begins without it', async () => {
  const { visitRecipient, cartStore } = startCheckout();
  await visitRecipient({ firstName: 'Grace' });
  // What was typed belongs to cart 70, so under the id 71 the form shows the account alone.
  runInAction(() => (cartStore.id = 71));
  expect(await visitRecipient()).toEqual(anna);
});
