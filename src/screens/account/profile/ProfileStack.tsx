/*
 * Declares the titles of the profile's inner screens within the section's stack. Removing the
 * account also takes the options of a confirmation modal; its title stands after the spread so
 * that it wins over one from there.
 */
import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';

export const ProfileStack = () => (
  <SectionStack title={t('profile:header.title')}>
    <Stack.Screen name="personal-address" options={{ title: t('editAddress:header.title') }} />
    <Stack.Screen name="personal-data" options={{ title: t('editPersonalData:header.title') }} />
    <Stack.Screen
      name="remove-account"
      options={{ ...NavigationUtil.confirmationModalScreenOptions, title: t('removeAccount:removalQuestion.text') }}
    />
  </SectionStack>
);
