import { Redirect, useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { type ComponentType, useCallback, useEffect, useState } from 'react';
import type { PaymentStore } from '@/stores/payment/PaymentStore';
import { useStores } from '@/stores/useStores';
import { isPaidAtShop } from './isPaidAtShop';

const isPaying = ({ cartId }: PaymentStore) => cartId !== null;

/**
 * A screen that is there only for a payment of this app's own. A link or a reloaded page leads to the purchases, where
 * the order waits or is paid. Asked only when the screen comes to the front: its buttons end the payment before they leave.
 */
export const withPayment = (Screen: ComponentType, isAllowed: (store: PaymentStore) => boolean = isPaying) =>
  observer(function PaymentScreen() {
    const stores = useStores();
    const { paymentStore } = stores;
    const [isOpen, setIsOpen] = useState(() => isAllowed(paymentStore));
    // A browser's back button can bring it back before it has gone.
    useFocusEffect(useCallback(() => setIsOpen(isAllowed(paymentStore)), [paymentStore]));
    const isPaid = isPaidAtShop(stores);
    useEffect(() => {
      // Several of these screens may lie over each other: the first one leads on.
      const { paymentOptions } = paymentStore;
      if (isPaid && !paymentOptions.isPaid) paymentOptions.showAsPaid();
    }, [isPaid, paymentStore]);
    return isOpen ? <Screen /> : <Redirect href="/purchases" />;
  });
