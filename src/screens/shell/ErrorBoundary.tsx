import { Component, type ErrorInfo, type ReactNode } from 'react';
import { t } from '@/i18n/t';
import { reloadApp } from '@/platform/appReload';
import { hideSplash } from '@/platform/splash';
import { useStores } from '@/stores/useStores';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';

interface BoundaryProps {
  report(error: unknown, info: ErrorInfo): void;
  children: ReactNode;
}

class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    // What failed may have been the first thing to show.
    hideSplash();
    this.props.report(error, info);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <ErrorScreenLayout
        testID="errorBoundaryView"
        icon="icon_warning_big"
        title={t('common:defaultErrorBoundaryTitle.text')}
        subtitle={t('common:defaultErrorBoundaryMessage.text')}
        backButtonTitle={t('common:defaultErrorBoundaryButton.title')}
        onBackButtonPress={() => void reloadApp()}
      />
    );
  }
}

/** Shows a way out when a screen can't be drawn. */
export function ErrorBoundary({ children }: { children: ReactNode }) {
  const { errorTracking } = useStores().services;
  return (
    <Boundary report={(error, { componentStack }) => errorTracking.logError(error, { componentStack })}>
      {children}
    </Boundary>
  );
}
