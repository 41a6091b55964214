/*
 * Lets the person edit their name, birth date and phone number. The texts are ordinary form
 * inputs, while the birth date is chosen in a modal and written into the same form as text. The
 * return key leads from the first name to the last name, then to the picker, and after a confirmed
 * date to the phone, whose return key sends the form.
 */
import { format } from 'date-fns/format';
import { parse } from 'date-fns/parse';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { useController } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { t } from '@/i18n/t';
import { contactFields } from '@/screens/form/contactFields';
import { FormTextInput } from '@/screens/form/FormTextInput';
import { RegionConfig } from '@/services/config/RegionConfig';
import type { User } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';
import { DatePickerModal } from '@/ui/components/inputs/DatePickerModal';
import { PickerField } from '@/ui/components/inputs/PickerField';
import { personalDataSchema } from './rules';
import { UserFormLayout } from './UserFormLayout';
import { useUserForm } from './useUserForm';

const datePattern = 'dd.MM.yyyy';
/**
 * Where the picker opens when neither the form nor the account has a readable date.
 */
const firstDate = '09.09.1983';

const readPerson = (user: User | null) => ({
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  birthDate: user?.birthDate ?? '',
  phone: user?.phone ?? '',
});

/**
 * Returns the first text that parses as a date. An empty or missing text gives an invalid date,
 * whose time is NaN, and is passed over: with '' and undefined the result is 9 September 1983. As
 * that constant parses, the final `new Date()` mainly satisfies the type of `find`.
 */
function readDate(...texts: readonly (string | null | undefined)[]): Date {
  const dates = [...texts, firstDate].map((text) => parse(text ?? '', datePattern, new Date()));
  return dates.find((date) => !Number.isNaN(date.getTime())) ?? new Date();
}

export const PersonalDataScreen = observer(function PersonalDataScreen() {
  const { userStore } = useStores();
  const { control, setFocus, submit, ...layout } = useUserForm(personalDataSchema, readPerson);
  // The picker isn't a text input, so its field is connected to the form by hand.
  const birthDate = useController({ control, name: 'birthDate' }).field;
  const [isPickerOpen, setPickerOpen] = useState(false);
  // Tells `onGone` whether the picker closed with a date or was cancelled. A ref is enough, as
  // nothing drawn depends on it.
  const isDateChosen = useRef(false);
  const openPicker = () => {
    Keyboard.dismiss();
    // Reset at each opening; otherwise a cancelled picker would move the focus to the phone
    // because of an earlier choice.
    isDateChosen.current = false;
    setPickerOpen(true);
  };
  const dateTitle = t('editPersonalData:birthDateInput.placeholder');

  return (
    <>
      <UserFormLayout
        {...layout}
        submit={submit}
        cancelButtonTitle={t('editPersonalData:cancelButton.title')}
        confirmButtonTitle={t('editPersonalData:confirmButton.title')}
      >
        {(sendForm) => (
          <>
            <FormTextInput
              control={control}
              name="firstName"
              placeholder={t('editPersonalData:firstNameInput.placeholder')}
              {...contactFields.firstName}
              onSubmitEditing={() => setFocus('lastName')}
            />
            <FormTextInput
              control={control}
              name="lastName"
              placeholder={t('editPersonalData:lastNameInput.placeholder')}
              {...contactFields.lastName}
              onSubmitEditing={openPicker}
            />
            <PickerField placeholder={dateTitle} value={birthDate.value} onPress={openPicker} />
            <FormTextInput
              control={control}
              name="phone"
              placeholder={t('editPersonalData:phoneInput.placeholder')}
              {...contactFields.phone}
              onSubmitEditing={sendForm}
            />
          </>
        )}
      </UserFormLayout>
      <DatePickerModal
        visible={isPickerOpen}
        title={t('editPersonalData:birthDatePicker.title')}
        confirmButtonTitle={t('editPersonalData:birthDatePicker.confirmButton')}
        cancelButtonTitle={t('editPersonalData:birthDatePicker.cancelButton')}
        date={readDate(birthDate.value, userStore.user?.birthDate)}
        language={RegionConfig.language}
        onCancel={() => setPickerOpen(false)}
        onConfirm={(date) => {
          setPickerOpen(false);
          // Stored in the pattern that `readDate` parses, so 5 March 1990 becomes "05.03.1990" and
          // the picker opens there next time.
          birthDate.onChange(format(date, datePattern));
          isDateChosen.current = true;
          // On Android, which never tells that the picker has gone.
          setTimeout(() => setFocus('phone'), 0);
        }}
        onGone={() => isDateChosen.current && setFocus('phone')}
      />
    </>
  );
});
