import { useEffect } from 'react';
import type {
  FieldValues,
  Path,
  PathValue,
  UseFormGetFieldState,
  UseFormSetValue,
  UseFormSubscribe,
} from 'react-hook-form';
import type { ZodType } from 'zod';
import { useStores } from '@/stores/useStores';

interface FormToKeep<Values extends FieldValues> {
  readonly setValue: UseFormSetValue<Values>;
  readonly getFieldState: UseFormGetFieldState<Values>;
  readonly subscribe: UseFormSubscribe<Values>;
}

/** Brings back what was typed into the form for this cart before it was left. */
export function useTypedTexts<Values extends Record<string, string>>(
  name: string,
  { setValue, getFieldState, subscribe }: FormToKeep<Values>,
  schema: ZodType<Values, Values>,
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
        // The account gets the texts as the schema spells them.
        const texts = Object.entries(schema.safeParse(values).data ?? values);
        const typed = texts.filter(([field]) => getFieldState(field as Path<Values>).isDirty);
        deliveryFormStore.keep(name, Object.fromEntries(typed));
      },
    });
  }, [deliveryFormStore, name, setValue, getFieldState, subscribe, schema]);
}
