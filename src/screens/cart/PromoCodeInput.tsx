import { useNavigation } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { createRef, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard, type TextInput as NativeTextInput, type TextStyle, View } from 'react-native';
import { LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { haptics } from '@/platform/haptics';
import { isSectionHeld } from '@/screens/shell/useHeldSection';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { Icon } from '@/ui/components/pictures/Icon';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { useTheme } from '@/ui/theme/ThemeProvider';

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
  const field = useRef<NativeTextInput>(null);
  const { promoCodes } = cartStore;
  const { list, typed, changePromoCodeLoadingState } = promoCodes;
  /** A refused code may count for other orders, or once another code has gone. */
  const describeCart = () =>
    JSON.stringify([
      list.map(({ code }) => code),
      cartStore.allSelectedOrders.map(({ id, quantity }) => [id, quantity]),
    ]);
  const isUnanswered = LoadingStateUtil.isError(changePromoCodeLoadingState);
  // The shop may have taken the code all the same: then the cart brings it a moment after the error.
  useEffect(() => {
    if (isUnanswered && list.some(({ code }) => code === promoCodes.typed.code)) promoCodes.setTyped({ code: '' });
  }, [isUnanswered, list, promoCodes]);

  const apply = async () => {
    const { code } = promoCodes.typed;
    if (!code) {
      promoCodes.setTyped({ code, message: t('promoCode:emptyInputError.text') });
      field.current?.focus();
      haptics.error();
      return;
    }
    Keyboard.dismiss();
    if (!cartStore.selectionState.some(({ selected }) => selected)) {
      promoCodes.setTyped({ ...promoCodes.typed, message: t('promoCode:noOrderSelectedError.text') });
      return;
    }
    const askedCart = describeCart();
    promoCodes.setTyped({ code, askedCart });
    // What is about to open from the cart takes its place.
    const isInFront = () => navigation.isFocused() && !isSectionHeld.get();
    const result = await promoCodes.verifyAndApplyPromoCode(code, isInFront);
    // The next code may stand there by now.
    if (promoCodes.typed.code !== code) return;
    // For "Order" an unused one counts as one that was only typed.
    if (result === 'unused') promoCodes.setTyped({ code });
    else if (result) promoCodes.setTyped({ code, askedCart, message: result.message || ' ' });
    else promoCodes.setTyped({ code: '' });
    if (!isInFront()) return;
    if (result) field.current?.focus();
    // A second tap on the button would miss the code in the empty field, and one on "Order" would order without it.
    pauseTouch();
  };
  const submit = () => void apply();
  useImperativeHandle(typedCode, () => ({
    send() {
      const isUnsent = promoCodes.typed.code.trim() !== '' && promoCodes.typed.askedCart !== describeCart();
      if (isUnsent) submit();
      return isUnsent;
    },
  }));

  // Browsers make all corners of a box smaller when two of them are larger than its side.
  const corner = Math.min(Number(button.primary.box.borderRadius), input.box.height / 2);
  return (
    <View>
      <TextInput
        ref={field}
        value={typed.code}
        onChangeText={(text) => {
          const message = text ? undefined : t('promoCode:emptyInputError.text');
          promoCodes.setTyped({ code: text.toUpperCase(), message });
        }}
        onBlur={() => {
          if (!promoCodes.typed.code) promoCodes.setTyped({ code: '' });
        }}
        placeholder={t('promoCode:promoCodeInput.placeholder')}
        withValidation
        hideCheckMark
        errorMessage={typed.message}
        autoCapitalize="characters"
        autoCorrect={false}
        inputMode="text"
        returnKeyType="send"
        submitBehavior={typed.code ? 'blurAndSubmit' : 'submit'}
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
