import { t } from '@/i18n/t';
import { Stack } from '@/ui/navigation/Stack';
import { SectionStack } from '../shell/SectionStack';

export const PurchasesStack = () => (
  <SectionStack title={t('purchases:header.title')}>
    <Stack.Screen name="[cartId]" options={{ title: t('purchasedCartDetails:header.title') }} />
  </SectionStack>
);
