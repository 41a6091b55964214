import { zodResolver } from '@hookform/resolvers/zod';
import { reaction } from 'mobx';
import { useEffect, useState } from 'react';
import { type Resolver, useForm } from 'react-hook-form';
import { haptics } from '@/platform/haptics';
import { InvoiceData } from '@/stores/cart/InvoiceData';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';
import { invoiceSchema, type InvoiceValues } from './invoiceRules';

const check = zodResolver(invoiceSchema) as Resolver<InvoiceValues>;

/** What the register of companies knows. The number stays as it was typed. */
const companyFields = ['companyName', 'street', 'postCode', 'city'] as const;

/** For this cart. What only the shop remembers stays out of the fields. */
function readTyped({ isInvoiceBegun, invoiceData }: RootStore['cartStore']): InvoiceValues {
  const typed = isInvoiceBegun ? invoiceData : new InvoiceData(true, invoiceData.nipPrefix);
  const { nipPrefix, nipNumber, companyName, street, postCode, city } = typed;
  return { nipPrefix, nipNumber, companyName, street, postCode, city };
}

/** What is typed goes to the cart's invoice data as well, which is what gets sent. */
export function useInvoiceForm() {
  const { cartStore } = useStores();
  const { invoiceData } = cartStore;
  const [defaultValues] = useState(() => readTyped(cartStore));
  const { control, trigger, getValues, setValue, clearErrors, setFocus, reset } = useForm<InvoiceValues>({
    // Whoever wants no invoice is asked nothing.
    resolver: (values, ...rest) => (cartStore.isInvoiceRequired ? check(values, ...rest) : { values, errors: {} }),
    mode: 'onChange',
    defaultValues,
  });

  useEffect(
    () =>
      reaction(
        () => cartStore.id,
        () => reset(readTyped(cartStore)),
      ),
    [cartStore, reset],
  );
  // A field that is filled and has no message looks right.
  useEffect(
    () => void trigger((['nipNumber', ...companyFields] as const).filter((name) => getValues(name))),
    [trigger, getValues],
  );
  useEffect(
    () =>
      reaction(
        () => invoiceData.nipPrefix,
        (prefix) => {
          setValue('nipPrefix', prefix);
          // Other countries write numbers and post codes in another way.
          void trigger();
        },
      ),
    [invoiceData, setValue, trigger],
  );

  const download = async () => {
    cartStore.beginInvoice();
    await cartStore.fetchInvoiceDataByNIP(invoiceData.nipPrefix + invoiceData.nipNumber);
    for (const name of companyFields) {
      if (invoiceData[name] === getValues(name)) continue;
      setValue(name, invoiceData[name]);
      // What was wrong is no longer there.
      clearErrors(name);
    }
  };
  const validate = async () => {
    if (!cartStore.isInvoiceRequired) return true;
    // The button that orders stays in sight, the fields may not.
    const isValid = await trigger(undefined, { shouldFocus: true });
    if (!isValid) haptics.error();
    return isValid;
  };
  return { control, setFocus, download, validate };
}
