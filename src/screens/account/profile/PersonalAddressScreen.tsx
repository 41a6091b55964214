/*
 * Lets the person edit the address of their account. `useUserForm` supplies the form, its loading
 * state and the ways out, `UserFormLayout` draws the frame, and the function that it hands to its
 * children sends the form from the inputs.
 */
import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import { ContactInputs } from '@/screens/form/ContactInputs';
import { formatPostCode } from '@/screens/form/contactRules';
import type { User } from '@/stores/user/User';
import { addressSchema } from './rules';
import { UserFormLayout } from './UserFormLayout';
import { useUserForm } from './useUserForm';

/**
 * Kept outside the component because the effect in `useFillFromUser` depends on its identity: a
 * new function for each render would restart the reaction each time.
 */
const readAddress = (user: User | null) => ({
  street: user?.street ?? '',
  houseNumber: user?.houseNumber ?? '',
  postCode: formatPostCode(user?.postCode ?? ''),
  city: user?.city ?? '',
});

const names = ['street', 'houseNumber', 'postCode', 'city'] as const;

export const PersonalAddressScreen = observer(function PersonalAddressScreen() {
  const { control, setFocus, submit, ...layout } = useUserForm(addressSchema, readAddress);
  return (
    <UserFormLayout
      {...layout}
      submit={submit}
      cancelButtonTitle={t('editAddress:cancelButton.title')}
      confirmButtonTitle={t('editAddress:confirmButton.title')}
    >
      {(sendForm) => (
        <ContactInputs
          control={control}
          setFocus={setFocus}
          names={names}
          getPlaceholder={(name) => t(`editAddress:${name === 'postCode' ? 'postalCode' : name}Input.placeholder`)}
          submit={sendForm}
        />
      )}
    </UserFormLayout>
  );
});
