import { type ReactNode, useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { preloadTexts } from '@/i18n/t';
import { ProductAnalyticsContext } from '@/platform/productAnalytics/ProductAnalyticsContext';
import { createAppServices } from '@/services/AppServices';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { RootStore } from '@/stores/RootStore';
import { RootStoreProvider } from '@/stores/useStores';
import { type ImageErrorReport, ImageErrorReporter } from '@/ui/components/pictures/ImageErrorReporter';
import { ThemeProvider } from '@/ui/theme/ThemeProvider';
import { brandOf } from '@/ui/theme/themes';
import { TouchProviders } from './TouchProviders';

/** Built before the first screen renders; lives as long as the process. */
const rootStore = new RootStore(createAppServices());
const { analytics } = rootStore.services;
preloadTexts(RegionConfig.language, Env.FLAVOR);

const reportImageError = (report: ImageErrorReport) => {
  const tags = rootStore.editorStore.isEditorMounted ? [AnalyticsEventTag.EDITOR] : [];
  analytics.logEvent(AnalyticsEventType.ERROR, tags, 'onError', { ...report });
};

let isStarted = false;
/** Development mode mounts twice; the app starts once. */
function startApp(): void {
  if (isStarted) return;
  isStarted = true;
  void rootStore.initApp();
}

/** Everything that all screens have around them. */
export function AppProvider({ children }: { children: ReactNode }) {
  useEffect(startApp, []);
  return (
    <RootStoreProvider value={rootStore}>
      <ProductAnalyticsContext value={analytics.postHogClient}>
        <ThemeProvider brand={brandOf(Env.FLAVOR)}>
          <ImageErrorReporter value={reportImageError}>
            <SafeAreaProvider>
              <TouchProviders>{children}</TouchProviders>
            </SafeAreaProvider>
          </ImageErrorReporter>
        </ThemeProvider>
      </ProductAnalyticsContext>
    </RootStoreProvider>
  );
}
