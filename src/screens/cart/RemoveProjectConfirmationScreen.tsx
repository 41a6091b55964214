/*
 * Asks whether an order should leave the cart, showing that order read-only between the question
 * and two buttons. The id comes from the route and the order is looked up once, at the first
 * render. Confirming starts the removal and goes back at once; cancelling just goes back.
 */
import { Redirect, useLocalSearchParams, useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { BodyNormal, H1 } from '@/ui/components/text/Typography';
import { pauseTouchLonger } from '@/ui/components/touch/pauseTouch';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CartItem } from './CartItem';

export const RemoveProjectConfirmationScreen = observer(function RemoveProjectConfirmationScreen() {
  const { cartStore } = useStores();
  const { white } = useTheme().color;
  const router = useRouter();
  // A missing parameter becomes NaN. An id for which the store finds no order ends in the redirect
  // below.
  const id = Number(useLocalSearchParams<{ orderId: string }>().orderId);
  // The order of the opening: it leaves the cart while the screen still slides away.
  const [order] = useState(() => cartStore.getOrderById(id));
  // The button that removes it lies where the one that leads here was.
  useEffect(pauseTouchLonger, []);
  // This tests the order kept since the first render, not the store, so the removal can't trigger
  // the redirect while the screen is already going back.
  if (!order) return <Redirect href="/cart" />;
  return (
    <View style={{ flex: 1, backgroundColor: white }}>
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', padding: 16, gap: 16 }}
      >
        <H1 role="heading" style={{ textAlign: 'center' }}>
          {t('cart:removeProjectConfirmationTitle.text')}
        </H1>
        <BodyNormal style={{ textAlign: 'center' }}>{t('cart:removeProjectConfirmationMessage.text')}</BodyNormal>
        <CartItem order={order} editable={false} />
      </ScrollView>
      <BottomBar>
        <Button
          type="outline"
          title={t('cart:removeProjectConfirmationConfirmButton.title')}
          style={{ flex: 1 }}
          onPress={() => {
            // Not awaited, so the way back doesn't wait for the removal to finish.
            void cartStore.removeOrder(id);
            router.back();
          }}
        />
        <Button
          title={t('cart:removeProjectConfirmationCancelButton.title')}
          style={{ flex: 1 }}
          onPress={() => router.back()}
        />
      </BottomBar>
    </View>
  );
});
