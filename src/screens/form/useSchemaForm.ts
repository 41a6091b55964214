import { zodResolver } from '@hookform/resolvers/zod';
import { useRef } from 'react';
import { useForm, type DefaultValues, type FieldValues } from 'react-hook-form';
import type { ZodType } from 'zod';
import { haptics } from '@/platform/haptics';
import { useTask } from '@/screens/account/useTask';

interface SchemaForm<Input extends FieldValues, Output> {
  /** The messages of its rules are shown as they are. */
  schema: ZodType<Output, Input>;
  defaultValues: DefaultValues<Input>;
  /**
   * Receives what the schema made of the values. Nothing is submitted again before it has ended. Fields can be corrected
   * meanwhile: whoever goes on somewhere else asks first whether they are still `asSent`.
   */
  onSubmit: (values: Output, asSent: () => boolean) => Promise<void>;
}

/** A form that is checked at every change. One with a mistake isn't submitted: its first wrong field is focused. */
export function useSchemaForm<Input extends FieldValues, Output extends FieldValues>({
  schema,
  defaultValues,
  onSubmit,
}: SchemaForm<Input, Output>) {
  const form = useForm<Input, unknown, Output>({ resolver: zodResolver(schema), mode: 'onChange', defaultValues });
  const { control, setFocus, setValue, resetField, getFieldState, getValues, handleSubmit, subscribe } = form;
  /** Known at once: a second tap may come before the form is drawn again. */
  const isSubmitting = useRef(false);
  const run = useTask();

  const send = async (values: Output) => {
    let isAsSent = true;
    const stop = subscribe({
      formState: { values: true },
      // Fields also follow the account, which the answer may have changed. That needs no second press.
      callback: ({ type }) => (isAsSent &&= type !== 'change'),
    });
    try {
      await onSubmit(values, () => isAsSent);
    } finally {
      stop();
    }
  };
  const submit = () => {
    if (isSubmitting.current) return;
    isSubmitting.current = true;
    run(async () => {
      try {
        await handleSubmit(send, () => haptics.error())();
      } finally {
        isSubmitting.current = false;
      }
    });
  };
  return { control, setFocus, setValue, resetField, getFieldState, getValues, subscribe, submit };
}
