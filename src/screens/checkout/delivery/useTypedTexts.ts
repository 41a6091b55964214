import { useEffect } from 'react';
import type { Path, PathValue, UseFormReturn } from 'react-hook-form';
import type { ZodObject, ZodType } from 'zod';
import { useStores } from '@/stores/useStores';

/** Brings back what was typed into the form for this cart before it was left. */
export function useTypedTexts<Values extends Record<string, string>>(
  name: string,
  { setValue, getFieldState, subscribe }: Pick<UseFormReturn<Values>, 'setValue' | 'getFieldState' | 'subscribe'>,
  { shape }: ZodObject<Record<keyof Values, ZodType<string, string>>>,
): void {
  const { deliveryFormStore } = useStores();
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
        const typed = Object.entries(values)
          .filter(([field]) => getFieldState(field as Path<Values>).isDirty)
          // Spelled as the account gets them.
          .map(([field, text]) => [field, shape[field]?.safeParse(text).data ?? text]);
        deliveryFormStore.keep(name, Object.fromEntries(typed));
      },
    });
  }, [deliveryFormStore, name, setValue, getFieldState, subscribe, shape]);
}
