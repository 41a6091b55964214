import { t } from '@/i18n/t';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';
import { SectionStack } from '../SectionStack';

export const AboutStack = () => <SectionStack title={t('about:header.title')} />;
export const CustomerServiceStack = () => <SectionStack title={t('customerService:header.title')} />;
export const RegionStack = () => (
  <SectionStack title={t('region:header.title')}>
    <Stack.Screen
      name="confirmation"
      options={{ ...NavigationUtil.confirmationModalScreenOptions, title: t('region:changeRegionConfirmation.title') }}
    />
  </SectionStack>
);
