import { Redirect, useIsFocused } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect, useState } from 'react';
import type { PaymentStore } from '@/stores/payment/PaymentStore';
import { useStores } from '@/stores/useStores';
import { isPaidAtShop } from './isPaidAtShop';

const isPaying = ({ cartId }: PaymentStore) => cartId !== null;

/**
 * A screen that is there only for a payment of this app's own. A link or a reloaded page leads to the purchases, where
 * the order waits or is paid. The screen in front stays: its buttons end the payment before they leave.
 */
export const withPayment = (Screen: ComponentType, isAllowed: (store: PaymentStore) => boolean = isPaying) =>
  observer(function PaymentScreen() {
    const stores = useStores();
    const { paymentStore } = stores;
    const isInFront = useIsFocused();
    const [ownOptions] = useState(paymentStore.paymentOptions);
    // Under the page of a message it may have been left for another order's payment, which has screens of its own.
    const isWanted = ownOptions === paymentStore.paymentOptions && isAllowed(paymentStore);
    const [isOpen, setIsOpen] = useState(isWanted);
    // A browser's back button can bring up those of an ended payment again before they have gone.
    if (!isInFront && isOpen !== isWanted) setIsOpen(isWanted);
    const isPaid = paymentStore.paymentOptions.isConfirmed || isPaidAtShop(stores);
    useEffect(() => {
      // Several of these screens may lie over each other, and a message's page over all of them.
      const { paymentOptions } = paymentStore;
      if (isInFront && isPaid && !paymentOptions.isPaid) paymentOptions.showAsPaid();
    }, [isInFront, isPaid, paymentStore]);
    return isOpen ? <Screen /> : <Redirect href="/purchases" />;
  });
