import { act, renderHook } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import type { ReactNode } from 'react';
import { useController } from 'react-hook-form';
import { beforeAll, expect, test } from 'vitest';
import { installTexts } from '@/i18n/t';
import { useFillFromUser } from '@/screens/account/profile/useFillFromUser';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import { DeliveryFormStore } from '@/stores/deliveryForm/DeliveryFormStore';
import { User } from '@/stores/user/User';
import { RootStoreProvider } from '@/stores/useStores';
import { pickupRecipientSchema } from './deliveryRules';
import { useTypedTexts } from './useTypedTexts';

beforeAll(() => installTexts('en', 'quillmere'));

const anna = { firstName: 'Anna', lastName: 'Nowak', phone: '600100200' };
const readRecipient = (user: User | null) => ({
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  phone: user?.phone ?? '',
});

/** A customer who opens and leaves the form. */
function startCheckout() {
  const user = new User({ id: 7, hash: 'h', email: null, isTester: false });
  user.updateFromJSON(anna);
  const userStore = { user, renewUser: () => Object.assign(Promise.resolve(), { cancel: () => undefined }) };
  const cartStore = observable({ id: 70 });
  const lifetime = new AbortController().signal;
  const deliveryFormStore = new DeliveryFormStore({ cartStore, userStore, lifetime });
  const stores = { userStore, deliveryFormStore, services: {} } as never;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <RootStoreProvider value={stores}>{children}</RootStoreProvider>
  );
  const useForm = () => {
    const form = useSchemaForm({
      schema: pickupRecipientSchema,
      defaultValues: readRecipient(user),
      onSubmit: async () => undefined,
    });
    const fields = {
      firstName: useController({ control: form.control, name: 'firstName' }).field,
      lastName: useController({ control: form.control, name: 'lastName' }).field,
      phone: useController({ control: form.control, name: 'phone' }).field,
    };
    useTypedTexts('recipient', form, pickupRecipientSchema);
    useFillFromUser(form, readRecipient);
    return { ...form, fields };
  };
  /** Types into the form, if anything, and leaves it. Tells what it showed at first. */
  const visit = async (texts: Partial<typeof anna> = {}) => {
    const { result, unmount } = renderHook(useForm, { wrapper });
    await act(async () => undefined);
    const shown = result.current.getValues();
    for (const [name, text] of Object.entries(texts)) {
      await act(async () => result.current.fields[name as keyof typeof anna].onChange(text));
    }
    unmount();
    return shown;
  };
  return { visit, changeAccount: (values: object) => act(() => user.updateFromJSON(values)), cartStore };
}

test('a form that is opened again shows what was typed, also nothing, and else the account', async () => {
  const { visit, changeAccount } = startCheckout();
  await visit();
  changeAccount({ firstName: 'Hanna' });
  expect(await visit({ lastName: 'Reed', phone: '' })).toEqual({ ...anna, firstName: 'Hanna' });
  changeAccount({ firstName: 'Joanna', lastName: 'Lis' });
  expect(await visit({ phone: '7' })).toEqual({ firstName: 'Joanna', lastName: 'Reed', phone: '' });
  expect(await visit()).toEqual({ firstName: 'Joanna', lastName: 'Reed', phone: '7' });
});

test('it follows the account again once that has what was typed, however it is spelled there', async () => {
  const { visit, changeAccount } = startCheckout();
  // No pickup point prints the apostrophe, so the form can't be sent yet.
  changeAccount({ lastName: "O'Neil" });
  await visit({ firstName: 'Grace', phone: '700\u00a0800\u00a0900\u202c' });
  const friend = { firstName: 'Grace', phone: '700 800 900' };
  changeAccount({ firstName: 'Grace' });
  changeAccount({ firstName: 'Anna' });
  expect(await visit()).toEqual({ ...friend, lastName: "O'Neil" });
  changeAccount(friend);
  changeAccount(anna);
  expect(await visit()).toEqual(anna);
});

test('the next cart begins without it', async () => {
  const { visit, cartStore } = startCheckout();
  await visit({ firstName: 'Grace' });
  runInAction(() => (cartStore.id = 71));
  expect(await visit()).toEqual(anna);
});
