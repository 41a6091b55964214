import { useEffect } from 'react';
import type { FieldValues, Path, PathValue, UseFormGetFieldState, UseFormResetField } from 'react-hook-form';
import type { User } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';

interface FormToFill<Values extends FieldValues> {
  readonly resetField: UseFormResetField<Values>;
  readonly getFieldState: UseFormGetFieldState<Values>;
}

/** The account may arrive after the form has opened. What was typed by then stays. Callers are observers. */
export function useFillFromUser<Values extends FieldValues>(
  { resetField, getFieldState }: FormToFill<Values>,
  read: (user: User | null) => Values,
): void {
  const { userStore } = useStores();
  const isHere = userStore.user !== null;
  useEffect(() => {
    if (!isHere) return;
    for (const [name, value] of Object.entries(read(userStore.user))) {
      const field = name as Path<Values>;
      if (!getFieldState(field).isDirty) {
        resetField(field, { defaultValue: value as PathValue<Values, Path<Values>> });
      }
    }
    // oxlint-disable-next-line react/exhaustive-deps -- once, when the account comes
  }, [isHere]);
}
