import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { createRef, useEffect, useImperativeHandle, useRef } from 'react';
import { useController, useForm } from 'react-hook-form';
import { Keyboard, type TextStyle, View } from 'react-native';
import { z } from 'zod';
import { LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { haptics } from '@/platform/haptics';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { Icon } from '@/ui/components/pictures/Icon';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { useTheme } from '@/ui/theme/ThemeProvider';

const schema = z.object({ promoCode: z.string().min(1, { error: () => t('promoCode:emptyInputError.text') }) });

const buttonWidth = 72;

/** A browser that brings the field into sight brings the message below it along. */
const withMessage = { scrollMarginBottom: 48 } as TextStyle;

const typedCode = createRef<{ send: () => boolean }>();

/** Sends the code in the cart's field as the button beside it does, unless that was done before. Tells whether it does. */
export const sendTypedPromoCode = (): boolean => typedCode.current?.send() ?? false;

export const PromoCodeInput = observer(function PromoCodeInput() {
  const { cartStore } = useStores();
  const navigation = useNavigation();
  const { color, input, button } = useTheme();
  const { control, handleSubmit, setError, clearErrors, getValues, reset } = useForm({
    resolver: zodResolver(schema),
    mode: 'onChange',
    defaultValues: { promoCode: '' },
  });
  const { field, fieldState } = useController({ control, name: 'promoCode' });
  const { list, changePromoCodeLoadingState } = cartStore.promoCodes;
  /** A refused code may count for other orders, or once another code has gone. */
  const describeCart = () =>
    JSON.stringify([
      list.map(({ code }) => code),
      cartStore.allSelectedOrders.map(({ id, quantity }) => [id, quantity]),
    ]);
  /** The cart that the code in the field was sent for. */
  const askedCart = useRef('');
  const isUnanswered = LoadingStateUtil.isError(changePromoCodeLoadingState);
  // The shop may have taken the code all the same: then the cart brings it a moment after the error.
  useEffect(() => {
    if (isUnanswered && list.some(({ code }) => code === getValues('promoCode'))) reset();
  }, [isUnanswered, list, getValues, reset]);
  // What the last cart was refused is not meant for the next one.
  useEffect(() => reset(), [cartStore.id, reset]);

  const apply = async ({ promoCode }: z.infer<typeof schema>) => {
    Keyboard.dismiss();
    if (!cartStore.selectionState.some(({ selected }) => selected)) {
      setError('promoCode', { message: t('promoCode:noOrderSelectedError.text') });
      return;
    }
    askedCart.current = describeCart();
    const result = await cartStore.promoCodes.verifyAndApplyPromoCode(promoCode, () => navigation.isFocused());
    // The next code may stand there by now.
    if (getValues('promoCode') !== promoCode) return;
    if (result === 'unused') {
      // For "Order" it counts as one that was only typed.
      askedCart.current = '';
      return;
    }
    if (result) setError('promoCode', { message: result.message || ' ' }, { shouldFocus: true });
    else reset();
    // A second tap on the button would miss the code in the empty field, and one on "Order" would order without it.
    pauseTouch();
  };
  const submit = () => void handleSubmit(apply, () => haptics.error())();
  useImperativeHandle(typedCode, () => ({
    send() {
      const isUnsent = getValues('promoCode').trim() !== '' && askedCart.current !== describeCart();
      if (isUnsent) submit();
      return isUnsent;
    },
  }));

  // Browsers make all corners of a box smaller when two of them are larger than its side.
  const corner = Math.min(Number(button.primary.box.borderRadius), input.box.height / 2);
  return (
    <View>
      <TextInput
        ref={field.ref}
        value={field.value}
        onChangeText={(text) => {
          askedCart.current = '';
          field.onChange(text.toUpperCase());
        }}
        onBlur={() => {
          field.onBlur();
          if (!field.value) clearErrors('promoCode');
        }}
        placeholder={t('promoCode:promoCodeInput.placeholder')}
        withValidation
        hideCheckMark
        errorMessage={fieldState.error?.message}
        autoCapitalize="characters"
        autoCorrect={false}
        inputMode="text"
        returnKeyType="send"
        submitBehavior={field.value ? 'blurAndSubmit' : 'submit'}
        onSubmitEditing={submit}
        style={withMessage}
        inputBoxStyle={{ paddingRight: buttonWidth + 8, borderTopRightRadius: corner, borderBottomRightRadius: corner }}
      />
      <Button
        type="secondary"
        accessibilityLabel={t('promoCode:submitButton.accessibilityLabel')}
        leftIcon={<Icon name="icon_arrow_right_long" size={24} color={color.white} />}
        loadingState={cartStore.promoCodes.verifyPromoCodeLoadingState}
        style={{ position: 'absolute', top: 0, right: 0, width: buttonWidth, height: input.box.height }}
        onPress={submit}
      />
    </View>
  );
});
