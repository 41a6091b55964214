import type { Control, FieldPath, FieldValues, UseFormSetFocus } from 'react-hook-form';
import { contactFields } from './contactFields';
import { formatPostCode } from './contactRules';
import { FormTextInput } from './FormTextInput';

interface ContactInputsProps<Values extends FieldValues, Name> {
  control: Control<Values, unknown, Values>;
  setFocus: UseFormSetFocus<Values>;
  /** From top to bottom. The return key leads from one to the next. */
  names: readonly Name[];
  getPlaceholder: (name: Name) => string;
  /** What the return key of the last one does. */
  submit: () => void;
}

export const ContactInputs = <Values extends FieldValues, Name extends FieldPath<Values> & keyof typeof contactFields>({
  control,
  setFocus,
  names,
  getPlaceholder,
  submit,
}: ContactInputsProps<Values, Name>) =>
  names.map((name, index) => {
    const next = names[index + 1];
    return (
      <FormTextInput
        key={name}
        control={control}
        name={name}
        format={name === 'postCode' ? formatPostCode : undefined}
        placeholder={getPlaceholder(name)}
        {...contactFields[name]}
        // The last one lets the keyboard go.
        submitBehavior={next ? 'submit' : undefined}
        onSubmitEditing={next ? () => setFocus(next) : submit}
      />
    );
  });
