import { observer } from 'mobx-react-lite';
import { useController } from 'react-hook-form';
import { maskText } from '@/common/maskText';
import { t } from '@/i18n/t';
import { FormTextInput } from '@/screens/form/FormTextInput';
import { RegionConfig } from '@/services/config/RegionConfig';
import type { User } from '@/stores/user/User';
import { TextInput, type TextInputProps } from '@/ui/components/inputs/TextInput';
import { addressSchema } from './rules';
import { UserFormLayout } from './UserFormLayout';
import { useUserForm } from './useUserForm';

/** Regions without a mask take the post code as it is typed. */
const toPostCode = (text: string) => (RegionConfig.postalCodeMask ? maskText(RegionConfig.postalCodeMask, text) : text);

const readAddress = (user: User | null) => ({
  street: user?.street ?? '',
  houseNumber: user?.houseNumber ?? '',
  postCode: toPostCode(user?.postCode ?? ''),
  city: user?.city ?? '',
});

const next = { returnKeyType: 'next', submitBehavior: 'submit' } as const;
const code = {
  keyboardType: 'numbers-and-punctuation',
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
} as const satisfies TextInputProps;

export const PersonalAddressScreen = observer(function PersonalAddressScreen() {
  const { control, setFocus, submit, ...layout } = useUserForm(addressSchema, readAddress);
  const postCode = useController({ control, name: 'postCode' });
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
            autoCapitalize="words"
            textContentType="streetAddressLine1"
            autoComplete="street-address"
            {...next}
            onSubmitEditing={() => setFocus('houseNumber')}
          />
          <FormTextInput
            control={control}
            name="houseNumber"
            placeholder={t('editAddress:houseNumberInput.placeholder')}
            {...code}
            textContentType="streetAddressLine2"
            autoComplete="off"
            {...next}
            onSubmitEditing={() => setFocus('postCode')}
          />
          <TextInput
            ref={postCode.field.ref}
            value={postCode.field.value}
            onChangeText={(text) => postCode.field.onChange(toPostCode(text))}
            onBlur={postCode.field.onBlur}
            withValidation
            errorMessage={postCode.fieldState.error?.message}
            placeholder={t('editAddress:postalCodeInput.placeholder')}
            {...code}
            textContentType="postalCode"
            autoComplete="off"
            {...next}
            onSubmitEditing={() => setFocus('city')}
          />
          <FormTextInput
            control={control}
            name="city"
            placeholder={t('editAddress:cityInput.placeholder')}
            autoCapitalize="words"
            textContentType="addressCity"
            autoComplete="address-line2"
            returnKeyType="next"
            onSubmitEditing={sendForm}
          />
        </>
      )}
    </UserFormLayout>
  );
});
