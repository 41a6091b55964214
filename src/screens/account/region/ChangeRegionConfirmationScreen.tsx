/*
 * Asks before the active region is changed. The code in the route is looked up among the store's
 * available regions, and only a match can reach `changeActiveRegion`. Any other value shows an
 * error toast and redirects to the list of regions. The back button leaves the region as it is.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { pauseTouchLonger } from '@/ui/components/touch/pauseTouch';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** An address made by hand. */
function UnknownRegion() {
  // An effect with no dependencies shows the toast once per mount; shown while rendering, it could
  // repeat with each render.
  useEffect(() => toast.show({ type: 'error', text1: t('common:defaultErrorMessage.text') }), []);
  return <Redirect href="/region" />;
}

/** Says what a change of the region costs before it happens. */
export const ChangeRegionConfirmationScreen = observer(function ChangeRegionConfirmationScreen() {
  const { regionStore } = useStores();
  const { white } = useTheme().color;
  const params = useLocalSearchParams();
  // The parameter may be missing, a list or any text. Searching the known codes handles all of
  // these: what doesn't match gives undefined, and what does has the type of a region code.
  const region = regionStore.availableRegions.find((code) => code === params.region);
  // On a small phone, the button that changes it lies where the last region of the list was.
  useEffect(pauseTouchLonger, []);
  // Has to stay below the hooks, which must run in the same order in each render. The toast's
  // effect therefore lives in a component of its own.
  if (!region) return <UnknownRegion />;

  return (
    <View style={{ flex: 1, backgroundColor: white }}>
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', padding: 24 }}
      >
        <CircleWithIcon
          icon="icon_location_edit_big"
          title={t('region:changeRegionConfirmation.title')}
          subtitle={t('region:changeRegionConfirmation.subtitle')}
          secondSubtitle={t('region:changeRegionConfirmation.secondSubtitle')}
          secondSubtitleStyle={{ textAlign: 'center' }}
        />
      </ScrollView>
      <BottomBar>
        <Button
          type="outline"
          title={t('region:changeRegionConfirmation.backButtonTitle')}
          numberOfLines={2}
          style={{ flex: 1 }}
          onPress={() => router.back()}
        />
        <Button
          title={t('region:changeRegionConfirmation.confirmationButtonTitle')}
          numberOfLines={2}
          style={{ flex: 1.5 }}
          onPress={() => regionStore.changeActiveRegion(region)}
        />
      </BottomBar>
    </View>
  );
});
