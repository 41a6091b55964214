import { useFocusEffect } from 'expo-router';
import { compareStructural, reaction } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import type { FieldValues, Path, PathValue, UseFormGetFieldState, UseFormResetField } from 'react-hook-form';
import { LoadingState } from '@/common/LoadingState';
import { waitWithPatience } from '@/common/waitWithPatience';
import { appState } from '@/platform/appState';
import type { User } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';

interface FormToFill<Values extends FieldValues> {
  readonly resetField: UseFormResetField<Values>;
  readonly getFieldState: UseFormGetFieldState<Values>;
}

/**
 * Fetches the account each time that its form opens or comes back into sight, as another device may have changed it.
 * Fields follow it until somebody types into them. "Loading" ends also without an answer; the form then goes on with
 * what the app knows.
 */
export function useFillFromUser<Values extends FieldValues>(
  { resetField, getFieldState }: FormToFill<Values>,
  read: (user: User | null) => Values,
): LoadingState {
  const { userStore } = useStores();
  const [state, setState] = useState<LoadingState>(LoadingState.LOADING);

  useEffect(() => {
    const fill = (values: Values) => {
      for (const [name, value] of Object.entries(values)) {
        const field = name as Path<Values>;
        if (!getFieldState(field).isDirty) {
          resetField(field, { defaultValue: value as PathValue<Values, Path<Values>> });
        }
      }
    };
    return reaction(() => read(userStore.user), fill, { equals: compareStructural, fireImmediately: true });
  }, [userStore, read, resetField, getFieldState]);

  // Not below a later step. That one sends what was shown here, and only the account as it was then tells what of it was
  // entered.
  useFocusEffect(
    useCallback(() => {
      const renew = () => {
        const request = userStore.user ? userStore.renewUser() : userStore.fetchUser();
        const goOn = () => {
          // A late answer would take back what the person has changed by then.
          request.cancel();
          setState(LoadingState.DONE);
        };
        void waitWithPatience<unknown>(request).then(goOn);
      };
      renew();
      const listener = appState.addListener((state) => {
        // An account that is missing is fetched by the store.
        if (state === 'active' && userStore.user) renew();
      });
      return () => listener.remove();
    }, [userStore]),
  );
  return state;
}
