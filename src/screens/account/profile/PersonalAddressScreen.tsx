import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import { contactFields } from '@/screens/form/contactFields';
import { formatPostCode } from '@/screens/form/contactRules';
import { FormTextInput } from '@/screens/form/FormTextInput';
import type { User } from '@/stores/user/User';
import { addressSchema } from './rules';
import { UserFormLayout } from './UserFormLayout';
import { useUserForm } from './useUserForm';

const readAddress = (user: User | null) => ({
  street: user?.street ?? '',
  houseNumber: user?.houseNumber ?? '',
  postCode: formatPostCode(user?.postCode ?? ''),
  city: user?.city ?? '',
});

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
        <>
          <FormTextInput
            control={control}
            name="street"
            placeholder={t('editAddress:streetInput.placeholder')}
            {...contactFields.street}
            onSubmitEditing={() => setFocus('houseNumber')}
          />
          <FormTextInput
            control={control}
            name="houseNumber"
            placeholder={t('editAddress:houseNumberInput.placeholder')}
            {...contactFields.houseNumber}
            onSubmitEditing={() => setFocus('postCode')}
          />
          <FormTextInput
            control={control}
            name="postCode"
            format={formatPostCode}
            placeholder={t('editAddress:postalCodeInput.placeholder')}
            {...contactFields.postCode}
            onSubmitEditing={() => setFocus('city')}
          />
          <FormTextInput
            control={control}
            name="city"
            placeholder={t('editAddress:cityInput.placeholder')}
            {...contactFields.city}
            submitBehavior={undefined}
            onSubmitEditing={sendForm}
          />
        </>
      )}
    </UserFormLayout>
  );
});
