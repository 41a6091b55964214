import { useController, type Control, type FieldPath, type FieldValues } from 'react-hook-form';
import { TextInput, type TextInputProps } from '@/ui/components/inputs/TextInput';

interface FormTextInputProps<Values extends FieldValues, Output> extends Omit<
  TextInputProps,
  'value' | 'onChangeText' | 'onBlur' | 'errorMessage' | 'withValidation' | 'ref'
> {
  control: Control<Values, unknown, Output>;
  name: FieldPath<Values>;
  /** What becomes of what is typed. */
  format?: (text: string) => string;
}

/** A text field of a form, with the message of the first rule that it breaks. */
export function FormTextInput<Values extends FieldValues, Output>({
  control,
  name,
  format = (text) => text,
  ...props
}: FormTextInputProps<Values, Output>) {
  const { field, fieldState } = useController({ control, name });
  return (
    <TextInput
      {...props}
      ref={field.ref}
      value={field.value}
      onChangeText={(text) => field.onChange(format(text))}
      onBlur={field.onBlur}
      withValidation
      errorMessage={fieldState.error?.message}
    />
  );
}
