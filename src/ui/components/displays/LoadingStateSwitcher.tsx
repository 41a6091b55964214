import { memo, type ReactNode } from 'react';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { Coverable } from '@/ui/components/touch/Coverable';
import { DefaultInfoDisplay, type TryAgainCallback } from './DefaultInfoDisplay';
import { FullScreenLoadingProgress } from './FullScreenLoadingProgress';

export interface LoadingStateSwitcherProps {
  loadingState: LoadingState;
  children?: ReactNode;
  /** Keeps the content, with its scroll position and inner state, below the progress and error layers. */
  shouldRenderChildren?: boolean;
  /** Null turns the progress layer off. */
  renderProgress?: (() => ReactNode) | null;
  /** Nothing shines through the progress layer, so keys and screen readers must not find the content below it either. */
  isProgressOpaque?: boolean;
  /** Without it a failure shows the content as if all were done. */
  tryAgainCallback?: TryAgainCallback;
  /** Any value; handed back to `tryAgainCallback`. */
  error?: unknown;
  errorTitle?: string;
  errorMessage?: string;
  errorButtonTitle?: string;
  renderError?: () => ReactNode;
  renderNoConnection?: () => ReactNode;
}

/** How every screen shows the state of what it waits for. */
export const LoadingStateSwitcher = memo(function LoadingStateSwitcher(props: LoadingStateSwitcherProps) {
  const layer = chooseLayer(props);
  // Below a progress layer that is seen through, the focus stays where it was, for the moment when that goes.
  const isOpaque = props.loadingState !== LoadingState.LOADING || props.isProgressOpaque;
  return (
    <>
      {!layer || props.shouldRenderChildren ? (
        <Coverable isCovered={Boolean(layer && isOpaque)}>{props.children}</Coverable>
      ) : null}
      {layer?.()}
    </>
  );
});

function chooseLayer(props: LoadingStateSwitcherProps): (() => ReactNode) | null {
  const { loadingState, tryAgainCallback, renderProgress = () => <FullScreenLoadingProgress />, error } = props;
  if (loadingState === LoadingState.LOADING) return renderProgress;
  if (!tryAgainCallback) return null;

  if (loadingState === LoadingState.ERROR) {
    const display = () => (
      <DefaultInfoDisplay
        title={props.errorTitle || t('common:defaultErrorTitle.text')}
        message={props.errorMessage || t('common:defaultErrorMessage.text')}
        buttonTitle={props.errorButtonTitle || t('common:defaultErrorButton.title')}
        icon="icon_warning_big"
        reason="error"
        error={error}
        tryAgainCallback={tryAgainCallback}
      />
    );
    return props.renderError ?? display;
  }
  if (loadingState === LoadingState.NO_CONNECTION) {
    const display = () => (
      <DefaultInfoDisplay
        title={t('common:defaultNoInternetTitle.text')}
        buttonTitle={t('common:defaultNoInternetButton.title')}
        icon="icon_lost_connection"
        reason="noInternet"
        error={error}
        tryAgainCallback={tryAgainCallback}
      />
    );
    return props.renderNoConnection ?? display;
  }
  return null;
}
