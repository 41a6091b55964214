import { useFocusEffect } from 'expo-router';
import { compareStructural, reaction } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import {
  type Control,
  type FieldValues,
  type Path,
  type PathValue,
  type UseFormGetFieldState,
  type UseFormResetField,
  useFormState,
} from 'react-hook-form';
import { LoadingState } from '@/common/LoadingState';
import { waitWithPatience } from '@/common/waitWithPatience';
import { appState } from '@/platform/appState';
import type { User } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';

interface FormToFill<Values extends FieldValues> {
  readonly control: Control<Values, unknown, Values>;
  readonly resetField: UseFormResetField<Values>;
  readonly getFieldState: UseFormGetFieldState<Values>;
}

/**
 * Fetches the account each time that its form opens or comes back into sight, as another device may have changed it.
 * Fields follow it until somebody types into them. "Loading" ends also without an answer; the form then goes on with
 * what the app knows. When only the app comes back, nothing is "loading": somebody may be typing.
 */
export function useFillFromUser<Values extends FieldValues>(
  { control, resetField, getFieldState }: FormToFill<Values>,
  read: (user: User | null) => Values,
): LoadingState {
  const { userStore } = useStores();
  const [state, setState] = useState<LoadingState>(LoadingState.LOADING);
  const { isSubmitting } = useFormState({ control });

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

  useFocusEffect(
    useCallback(() => {
      setState(LoadingState.LOADING);
      if (!userStore.user) waitFor(userStore.fetchUser(), () => setState(LoadingState.DONE));
    }, [userStore]),
  );

  // Not while the form is sent, nor below a later step. What is sent is what was shown here, and only the account as it
  // was then tells what of it was entered.
  useFocusEffect(
    useCallback(() => {
      if (isSubmitting) return;
      const questions: Question[] = [];
      const renew = () => {
        // The store itself asks again for an account that is missing.
        if (!userStore.user) return;
        const question = userStore.renewUser();
        questions.push(question);
        waitFor(question, () => setState(LoadingState.DONE));
      };
      renew();
      const listener = appState.addListener((state) => {
        if (state === 'active') renew();
      });
      return () => {
        listener.remove();
        questions.forEach((question) => question.cancel());
      };
    }, [userStore, isSubmitting]),
  );
  return state;
}

type Question = PromiseLike<unknown> & { cancel(): void };

function waitFor(question: Question, goOn: () => void): void {
  const end = () => {
    // A late answer would take back what the person has changed by then.
    question.cancel();
    goOn();
  };
  void waitWithPatience(question).then(end, end);
}
