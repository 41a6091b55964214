import { ThemeProvider, useGlobalSearchParams, usePathname } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { reloadApp } from '@/platform/appReload';
import { hideSplash } from '@/platform/splash';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { log } from '@/services/errorTracking/log';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { useTouchPause } from '@/ui/components/touch/useTouchPause';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';
import { useDocumentTitle } from '@/ui/navigation/useDocumentTitle';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { deferredParts } from '../deferred';
import { ErrorBoundary } from './ErrorBoundary';
import { SplashLoader } from './SplashLoader';

const { confirmationModalScreenOptions } = NavigationUtil;

const renderSplash = () => <SplashLoader />;

const showScreens = () => {
  hideSplash();
  deferredParts.loadSoon();
};

/** The splash until start-up has ended, then the screens. */
export const RootNavigator = observer(function RootNavigator() {
  const { loadingState, configStore } = useStores();
  const { navigation } = useTheme();
  // What is raised before the host is there waits for it.
  const ToastHost = deferredParts.parts?.ToastHost;
  const path = usePathname();
  // A new object at every render, though its content changes only with the address.
  const params = JSON.stringify(useGlobalSearchParams());
  useNavigationReports(path, params);
  // The steps of a set-up differ in nothing but their parameters.
  useTouchPause(path + params);
  useDocumentTitle(Env.APP_NAME, RegionConfig.language);
  return (
    <ErrorBoundary>
      <LoadingStateSwitcher
        loadingState={configStore.areTextsMissing ? LoadingState.ERROR : loadingState}
        renderProgress={renderSplash}
        tryAgainCallback={() => void reloadApp()}
      >
        <View style={{ flex: 1 }} onLayout={showScreens}>
          <ThemeProvider value={navigation as never}>
            <Stack screenOptions={{ headerShown: false }}>
              <Stack.Screen name="(app)" />
              <Stack.Screen
                name="update/recommended"
                options={{
                  ...confirmationModalScreenOptions,
                  // The question about photos follows at once, and iPhones drop a modal that opens while another goes.
                  presentation: 'card',
                  // It is left by its buttons only.
                  gestureEnabled: false,
                  title: t('updateRecommended:title.text'),
                }}
              />
              <Stack.Screen
                name="update/required"
                options={{ ...confirmationModalScreenOptions, title: t('updateRequired:title.text') }}
              />
              <Stack.Screen name="debug" options={overTheApp} />
            </Stack>
          </ThemeProvider>
          {ToastHost ? <ToastHost /> : null}
        </View>
      </LoadingStateSwitcher>
    </ErrorBoundary>
  );
});

/** The open project below has to stay drawn: testers take pictures of it. */
const overTheApp = { animation: 'slide_from_bottom', presentation: 'containedTransparentModal' } as const;

/** Tells analytics and crash reports where the person is. */
function useNavigationReports(path: string, params: string): void {
  const { errorTracking, analytics } = useStores().services;
  useEffect(() => {
    // Both remove members of the record that they get.
    const copy = () => JSON.parse(params) as Record<string, unknown>;
    log.d('Navigated to ', path);
    errorTracking.addNavigationBreadCrumb(path, copy());
    analytics.screenShown(path);
    analytics.logNavigate(path, copy());
  }, [path, params, errorTracking, analytics]);
}
