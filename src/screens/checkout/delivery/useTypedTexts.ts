import { useEffect, useRef } from 'react';
import type { Path, PathValue, UseFormReturn } from 'react-hook-form';
import type { ZodObject, ZodType } from 'zod';
import { LoadingState } from '@/common/LoadingState';
import { type FormToFill, useFillFromUser } from '@/screens/account/profile/useFillFromUser';
import type { DeliveryForm } from '@/stores/deliveryForm/DeliveryFormStore';
import type { User } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';

/** Fills the form from the account, and brings back what was typed into it for this cart before it was left. */
export function useTypedTexts<Values extends Record<string, string>>(
  name: DeliveryForm,
  form: FormToFill<Values> & Pick<UseFormReturn<Values>, 'setValue' | 'subscribe'>,
  { shape }: ZodObject<Record<keyof Values, ZodType<string, string>>>,
  read: (user: User | null) => Values,
): LoadingState {
  const { deliveryFormStore, userStore } = useStores();
  const { setValue, getFieldState, subscribe, resetField } = form;
  /** Since the form came into sight. Keys reach it before the account has answered. */
  const isTypedInto = useRef(false);
  useEffect(() => {
    for (const [field, text] of Object.entries(deliveryFormStore.getTyped(name))) {
      setValue(field as Path<Values>, text as PathValue<Values, Path<Values>>, {
        shouldDirty: true,
        shouldValidate: true,
      });
    }
    return subscribe({
      formState: { values: true },
      callback({ type, values }) {
        if (type !== 'change') return;
        isTypedInto.current = true;
        const typed = Object.entries(values)
          .filter(([field]) => getFieldState(field as Path<Values>).isDirty)
          // Spelled as the account gets them.
          .map(([field, text]) => [field, shape[field]?.safeParse(text).data ?? text]);
        deliveryFormStore.keep(name, Object.fromEntries(typed));
      },
    });
  }, [deliveryFormStore, name, setValue, getFieldState, subscribe, shape]);

  const accountState = useFillFromUser(form, read);
  useEffect(() => {
    if (accountState === LoadingState.LOADING) {
      isTypedInto.current = false;
      return;
    }
    if (isTypedInto.current || Object.keys(deliveryFormStore.getTyped(name)).length) return;
    // The answer may have brought an address that is later than the typed one.
    for (const [field, value] of Object.entries(read(userStore.user))) {
      resetField(field as Path<Values>, { defaultValue: value as PathValue<Values, Path<Values>> });
    }
  }, [deliveryFormStore, userStore, name, accountState, resetField, read]);
  return accountState;
}
