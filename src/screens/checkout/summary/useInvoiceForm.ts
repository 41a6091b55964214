import { zodResolver } from '@hookform/resolvers/zod';
import { reaction } from 'mobx';
import { useEffect } from 'react';
import { type Resolver, useForm } from 'react-hook-form';
import { haptics } from '@/platform/haptics';
import { useStores } from '@/stores/useStores';
import { invoiceSchema, type InvoiceValues } from './invoiceRules';

const check = zodResolver(invoiceSchema) as Resolver<InvoiceValues>;

/** What is typed goes to the cart's invoice data as well, which is what gets sent. */
export function useInvoiceForm() {
  const { cartStore } = useStores();
  const { invoiceData } = cartStore;
  const { control, trigger, getValues, setValue, clearErrors, setFocus } = useForm<InvoiceValues>({
    // Whoever wants no invoice is asked nothing.
    resolver: (values, ...rest) => (cartStore.isInvoiceRequired ? check(values, ...rest) : { values, errors: {} }),
    mode: 'onChange',
    defaultValues: {
      nipPrefix: invoiceData.nipPrefix,
      nipNumber: '',
      companyName: '',
      street: '',
      postCode: '',
      city: '',
    },
  });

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
    await cartStore.fetchInvoiceDataByNIP(invoiceData.nipPrefix + invoiceData.nipNumber);
    for (const name of ['companyName', 'street', 'postCode', 'city'] as const) {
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
