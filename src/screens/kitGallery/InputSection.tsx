/*
 * Shows the kit's text fields and date picker with sample content: empty, filled, disabled,
 * validated, with an error message and as a password. The samples keep what is entered in state of
 * their own, so typing in one leaves the others as they are, and unmounting the gallery drops it
 * all.
 */
import { useState } from 'react';
import { Button } from '@/ui/components/controls/Button';
import { DatePickerModal } from '@/ui/components/inputs/DatePickerModal';
import { TextInput, type TextInputProps } from '@/ui/components/inputs/TextInput';
import { Example, Section } from './Section';

/**
 * Takes `value` out of the props and uses it only as the first state, so a field that starts with
 * "60" can still be edited. The spread comes last: an `onChangeText` among the props would replace
 * `setValue`, and the field would no longer follow typing.
 */
function Input({ value: initial = '', ...props }: TextInputProps) {
  const [value, setValue] = useState(initial);
  return <TextInput value={value} onChangeText={setValue} {...props} />;
}

const password = {
  secureTextEntry: true,
  showPasswordAccessibilityLabel: 'Show',
  hidePasswordAccessibilityLabel: 'Hide',
};

function Dates() {
  // Months count from zero here: this is 14 February 2027, and the limits below are 10 February
  // and 20 March.
  const [date, setDate] = useState(new Date(2027, 1, 14));
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button size="small" type="outline" title={date.toDateString()} onPress={() => setIsOpen(true)} />
      <DatePickerModal
        visible={isOpen}
        title="Select a date"
        confirmButtonTitle="Confirm"
        cancelButtonTitle="Cancel"
        date={date}
        minDate={new Date(2027, 1, 10)}
        maxDate={new Date(2027, 2, 20)}
        language="en"
        onConfirm={(day) => {
          // Confirming closes the modal and takes the day over into the button's title; cancelling
          // only closes it, so the earlier date stays.
          setIsOpen(false);
          setDate(day);
        }}
        onCancel={() => setIsOpen(false)}
      />
    </>
  );
}

export const InputSection = () => (
  <Section title="TextInput">
    <Example name="empty, filled, disabled">
      <Input placeholder="E-mail address" />
      <Input placeholder="E-mail address" value="anna@example.com" />
      <Input placeholder="E-mail address" value="anna@example.com" editable={false} />
    </Example>
    <Example name="with validation">
      <Input placeholder="Postal code" withValidation />
      <Input placeholder="Postal code" withValidation value="60-001" />
      <Input
        placeholder="Postal code"
        withValidation
        value="60"
        errorMessage="Enter the five digits of the postal code."
      />
    </Example>
    <Example name="password">
      <Input placeholder="Password" value="correct horse" {...password} />
      <Input
        placeholder="Password"
        withValidation
        value="pferd"
        errorMessage="Das Passwort muss mindestens acht Zeichen lang sein und eine Ziffer enthalten."
        {...password}
      />
    </Example>
    <Example name="icon at the right, long placeholder">
      <Input placeholder="Umsatzsteuer-Identifikationsnummer des Unternehmens" rightIcon="icon_chevron_down" />
    </Example>
    <Example name="DatePickerModal, within two months">
      <Dates />
    </Example>
  </Section>
);
