/*
 * Lines up the sections of the debug panel in one scrolling column and ends with a button to the
 * router's sitemap. The sections get no props from here, so each has to find its own data, and
 * their order on screen is simply the order in the markup. The screen itself checks no rights;
 * DebugStack does that before it renders its routes.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { router } from '@/platform/router';
import { useSettleLogin } from '@/screens/account/auth/useSettleLogin';
import { Button } from '@/ui/components/controls/Button';
import { FormKeyboardAwareScrollView } from '@/ui/components/inputs/FormKeyboardAwareScrollView';
import { AutoCreationSection } from './sections/AutoCreationSection';
import { BackgroundTaskingSection } from './sections/BackgroundTaskingSection';
import { BasicInformationSection } from './sections/BasicInformationSection';
import { BugsnagSection } from './sections/BugsnagSection';
import { CropperSettingsSection } from './sections/CropperSettingsSection';
import { DebugButtonsSection } from './sections/DebugButtonsSection';
import { ExperimentsSection } from './sections/ExperimentsSection';
import { FeatureFlagsSection } from './sections/FeatureFlagsSection';
import { GalleryPermissionSection } from './sections/GalleryPermissionSection';
import { LocalNotificationSection } from './sections/LocalNotificationSection';
import { PaymentConfigSection } from './sections/PaymentConfigSection';
import { PhotoSyncSection } from './sections/PhotoSyncSection';
import { RegionInformationSection } from './sections/RegionInformationSection';
import { SilentFcmSection } from './sections/SilentFcmSection';
import { SmartGenerationSection } from './sections/SmartGenerationSection';
import { SmartSection } from './sections/SmartSection';

/** Shows testers why the app does what it does. Its texts are for them only, so they are in no bundle. */
export function DebugScreen() {
  // Added to the padding at the end of the list, so the last button can be scrolled clear of the
  // system's bar: an inset of 34 gives 50. paddingBottom takes precedence over the general padding
  // of 16.
  const { bottom } = useSafeAreaInsets();
  // The panel may lie over the sign-in that an order waits for.
  useSettleLogin();
  // The scroll view minds the keyboard because a section can hold a text field, such as the
  // interval of the background tasks. flexGrow lets the content fill the screen even when it is
  // shorter.
  return (
    <FormKeyboardAwareScrollView
      style={{ flex: 1 }}
      contentContainerStyle={{
        flexGrow: 1,
        alignItems: 'center',
        gap: 16,
        padding: 16,
        paddingBottom: bottom + 16,
      }}
    >
      <BasicInformationSection />
      <RegionInformationSection />
      <SmartGenerationSection />
      <LocalNotificationSection />
      <AutoCreationSection />
      <SmartSection />
      <PaymentConfigSection />
      <GalleryPermissionSection />
      <FeatureFlagsSection />
      <DebugButtonsSection />
      <ExperimentsSection />
      <BugsnagSection />
      <PhotoSyncSection />
      <SilentFcmSection />
      <BackgroundTaskingSection />
      <CropperSettingsSection />
      <Button title="Sitemap" onPress={() => router.navigate('/_sitemap')} />
    </FormKeyboardAwareScrollView>
  );
}
