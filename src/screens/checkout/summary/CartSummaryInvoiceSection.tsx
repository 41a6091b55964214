/*
 * Draws the switch that asks for a company invoice and, while it is on, the fields of that
 * invoice. Each typed text goes first into the invoice data of the cart, and what write answers
 * goes into the form of useInvoiceForm, which holds the messages. In the Polish region the fields
 * can also be filled by a download, started by a button or by the send key of the number. The ref
 * hands out validate, to be called before the order goes on.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import { type Control, useController } from 'react-hook-form';
import { View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { maskText } from '@/common/maskText';
import { Region } from '@/common/Region';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { getInvoiceRules } from '@/stores/cart/InvoiceRegions';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { Switch } from '@/ui/components/controls/Switch';
import { PickerField } from '@/ui/components/inputs/PickerField';
import { TextInput, type TextInputProps } from '@/ui/components/inputs/TextInput';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { BodyBold } from '@/ui/components/text/Typography';
import type { InvoiceValues } from './invoiceRules';
import { useInvoiceForm } from './useInvoiceForm';

export interface InvoiceSectionHandle {
  /** Tells whether the order may go on, and shows what is wrong. */
  validate(): Promise<boolean>;
}

/**
 * For the nipNumber field, whose text is no word to correct or complete. The field sets
 * autoCapitalize after spreading these, so its 'characters' wins over 'none'; set before them it
 * would be lost.
 */
const plain = {
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
  autoComplete: 'off',
  textContentType: 'none',
} as const;

export const CartSummaryInvoiceSection = observer(function CartSummaryInvoiceSection({
  ref,
}: {
  ref?: Ref<InvoiceSectionHandle>;
}) {
  const { cartStore } = useStores();
  // The form is held here and not in InvoiceFields, which goes away when the switch is turned off.
  // validate can thus be called in either state.
  const form = useInvoiceForm();
  const { validate } = form;
  // Without a list of dependencies the handle is renewed after each render, so the ref does not
  // keep an outdated validate.
  useImperativeHandle(ref, () => ({ validate }));
  const { isInvoiceRequired } = cartStore;
  return (
    <View style={{ gap: 16 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 }}>
        <BodyBold allowFontScaling={false} style={{ flex: 1 }}>
          {t('cartSummary:getCompanyInvoice.text')}
        </BodyBold>
        <Switch
          value={isInvoiceRequired}
          onValueChange={() => cartStore.toggleIsInvoiceRequired()}
          accessibilityLabel={t('cartSummary:requestInvoiceSwitch.accessibilityLabel')}
        />
      </View>
      {isInvoiceRequired ? (
        <Animated.View entering={FadeIn} style={{ gap: 8 }}>
          <InvoiceFields {...form} />
        </Animated.View>
      ) : null}
    </View>
  );
});

/**
 * Region and prefix decide about different things here: the region about the download, the prefix
 * about the rules for number and postcode. In the Polish region with the prefix GB, both the
 * picker and the download button are shown.
 */
const InvoiceFields = observer(function InvoiceFields({
  control,
  setFocus,
  download,
}: ReturnType<typeof useInvoiceForm>) {
  const { cartStore, regionStore } = useStores();
  const { invoiceData, fetchInvoiceDataLoadingState } = cartStore;
  const { nipPrefix, isInvoiceFormEditable } = invoiceData;
  // Decides about the picker together with the prefix: an empty prefix hides it, PL hides it in
  // the Polish region only, and GB shows it in either case.
  const isPolish = regionStore.activeRegion === Region.PL;
  // A prefix of the last invoice decides about the number, so it must be in sight.
  const isPrefixShown = nipPrefix !== '' && !(isPolish && nipPrefix === 'PL');
  const { isNumeric, postalCodeMask } = getInvoiceRules(nipPrefix);
  // The behavior 'submit' keeps the keyboard open while the focus moves on to the next field. The
  // city is the last one and goes without it.
  const next = { returnKeyType: 'next', submitBehavior: 'submit', editable: isInvoiceFormEditable } as const;
  return (
    <>
      {isPrefixShown ? (
        <PickerField
          value={nipPrefix}
          placeholder={t('cartSummary:NIPNumberPrefixInput.placeholder')}
          hideCheckMark
          rightIcon={<GrayIcon source="icon_chevron_down" size={24} />}
          onPress={() => router.navigate('/cart/nip-prefix')}
        />
      ) : null}
      <InvoiceField
        control={control}
        name="nipNumber"
        write={(text) => {
          // The store may change the text, for instance into capitals, so the field shows what the
          // store holds afterwards. Answering with the typed text would let the two drift apart.
          invoiceData.setNipNumber(text);
          return invoiceData.nipNumber;
        }}
        placeholder={t('cartSummary:NIPNumberInput.placeholder')}
        keyboardType={isNumeric ? 'numeric' : 'default'}
        {...plain}
        autoCapitalize="characters"
        returnKeyType={isPolish ? 'send' : 'next'}
        submitBehavior="submit"
        onSubmitEditing={() => (isPolish ? void download() : setFocus('companyName'))}
      />
      {isPolish ? (
        <Button
          type="outline"
          title={t('cartSummary:downloadInvoiceDataButton.title')}
          loadingState={fetchInvoiceDataLoadingState}
          style={{ marginBottom: 12 }}
          onPress={() => void download()}
        />
      ) : null}
      <InvoiceField
        control={control}
        name="companyName"
        write={(text) => {
          // Name, street and city stay as they were typed, so here nothing is read back from the
          // store.
          invoiceData.setCompanyName(text);
          return text;
        }}
        placeholder={t('cartSummary:companyNameInput.placeholder')}
        {...next}
        onSubmitEditing={() => setFocus('street')}
      />
      <InvoiceField
        control={control}
        name="street"
        write={(text) => {
          invoiceData.setStreet(text);
          return text;
        }}
        placeholder={t('cartSummary:streetInput.placeholder')}
        {...next}
        onSubmitEditing={() => setFocus('postCode')}
      />
      <InvoiceField
        control={control}
        name="postCode"
        write={(text) => {
          // The mask applies only where the rules of the prefix have one. The result is read back,
          // since the stored postcode can differ from the typed one.
          invoiceData.setPostCode(postalCodeMask ? maskText(postalCodeMask, text) : text);
          return invoiceData.postCode;
        }}
        placeholder={t('cartSummary:postalCodeInput.placeholder')}
        // Keyboards that correct a word while it is made capitals type it once more.
        autoCapitalize="characters"
        autoCorrect={false}
        textContentType="postalCode"
        {...next}
        onSubmitEditing={() => setFocus('city')}
      />
      <InvoiceField
        control={control}
        name="city"
        write={(text) => {
          invoiceData.setCity(text);
          return text;
        }}
        placeholder={t('cartSummary:cityInput.placeholder')}
        textContentType="addressCity"
        autoComplete="address-line2"
        editable={isInvoiceFormEditable}
      />
    </>
  );
});

interface InvoiceFieldProps extends TextInputProps {
  control: Control<InvoiceValues>;
  /**
   * The prefix is chosen in the picker and never typed, so it cannot be the name of such a field.
   */
  name: Exclude<keyof InvoiceValues, 'nipPrefix'>;
  /** Puts what was typed into the invoice data, and answers with what the field shows of it. */
  write: (text: string) => string;
}

/**
 * Ties one text input to both places: the form supplies the shown text and its message, and write
 * carries each change into the store.
 */
function InvoiceField({ control, name, write, ...props }: InvoiceFieldProps) {
  const { cartStore } = useStores();
  const { field, fieldState } = useController({ control, name });
  return (
    <TextInput
      {...props}
      ref={field.ref}
      value={field.value}
      onChangeText={(text) => {
        // Runs at each change, before anything is written. In the next line write is evaluated
        // before onChange, so the store already has the text when the form hears of it.
        cartStore.beginInvoice();
        field.onChange(write(text));
      }}
      onBlur={field.onBlur}
      withValidation
      errorMessage={fieldState.error?.message}
    />
  );
}
