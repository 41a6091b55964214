import { useFocusEffect } from 'expo-router';
import { compareStructural, reaction } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import {
  type Control,
  type FieldValues,
  type Path,
  type PathValue,
  type UseFormGetFieldState,
  type UseFormGetValues,
  type UseFormResetField,
  useFormState,
} from 'react-hook-form';
import { LoadingState } from '@/common/LoadingState';
import { waitWithPatience } from '@/common/waitWithPatience';
import { appState } from '@/platform/appState';
import type { User } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';

export interface FormToFill<Values extends FieldValues> {
  readonly control: Control<Values, unknown, Values>;
  readonly resetField: UseFormResetField<Values>;
  readonly getFieldState: UseFormGetFieldState<Values>;
  readonly getValues: UseFormGetValues<Values>;
}

/**
 * Fetches the account each time that its form opens or comes back into sight, as another device may have changed it.
 * Fields follow it until somebody types into them. "Loading" ends also without an answer; the form then goes on with
 * what the app knows.
 */
export function useFillFromUser<Values extends FieldValues>(
  { control, resetField, getFieldState, getValues }: FormToFill<Values>,
  read: (user: User | null) => Values,
): LoadingState {
  const { userStore } = useStores();
  const [state, setState] = useState<LoadingState>(LoadingState.LOADING);
  const { isSubmitting } = useFormState({ control });

  useEffect(() => {
    const fill = (values: Values) => {
      for (const [name, value] of Object.entries(values)) {
        const field = name as Path<Values>;
        // What was typed and is saved by now isn't newer than the account any more.
        if (!getFieldState(field).isDirty || getValues(field) === value) {
          resetField(field, { defaultValue: value as PathValue<Values, Path<Values>> });
        }
      }
    };
    return reaction(() => read(userStore.user), fill, { equals: compareStructural, fireImmediately: true });
  }, [userStore, read, resetField, getFieldState, getValues]);

  // Not when only the app comes back: somebody may be typing.
  useFocusEffect(useCallback(() => setState(LoadingState.LOADING), []));

  // Not while the form is sent, nor below a later step. What is sent is what was shown here, and only the account as it
  // was then tells what of it was entered.
  useFocusEffect(
    useCallback(() => {
      if (isSubmitting) return;
      const renewals: { cancel(): void }[] = [];
      const ask = () => {
        // Other screens need an account that is missing, too, so only renewals are called off.
        const isRenewal = userStore.user !== null;
        const request = isRenewal ? userStore.renewUser() : userStore.fetchUser();
        if (isRenewal) renewals.push(request);
        const goOn = () => {
          // A late answer would take back what the person has changed by then.
          request.cancel();
          setState(LoadingState.DONE);
        };
        // What is called off is asked again, once the form is sent or comes back into sight.
        void waitWithPatience<unknown>(request).then(goOn, () => undefined);
      };
      ask();
      const listener = appState.addListener((state) => {
        // An account that is missing is fetched by the store.
        if (state === 'active' && userStore.user) ask();
      });
      return () => {
        listener.remove();
        renewals.forEach((request) => request.cancel());
      };
    }, [userStore, isSubmitting]),
  );
  return state;
}
