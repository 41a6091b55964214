import { useLocalSearchParams } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { t } from '@/i18n/t';
import { NavigationPromises } from '@/platform/navigationPromises';
import { router } from '@/platform/router';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { openSheets } from '@/ui/components/sheets/openSheets';

/** Asks whether the open editor may be closed. Whoever opens it awaits "confirmEditorUnmount". */
export function CloseEditorConfirmationScreen() {
  const { isLost } = useLocalSearchParams<{ isLost?: string }>();
  const isAnswered = useRef(false);
  const answer = useCallback((mayClose: boolean) => {
    if (isAnswered.current) return;
    isAnswered.current = true;
    NavigationPromises.resolveNavigationPromise('confirmEditorUnmount', mayClose);
  }, []);
  // It may come with a message or a link, at any time. A sheet would lie above it.
  useEffect(() => openSheets.dismissAll(), []);
  // The phone's back button closes the screen too, and the editor stays.
  useEffect(() => () => answer(false), [answer]);

  const close = (mayClose: boolean) => {
    router.back();
    answer(mayClose);
  };
  return (
    <ErrorScreenLayout
      icon="icon_warning_big"
      title={t('closeEditorConfirmation:title.text')}
      subtitle={t(isLost ? 'closeEditorConfirmation:lossDescription.text' : 'closeEditorConfirmation:description.text')}
      backButtonTitle={t('closeEditorConfirmation:confirmButton.title')}
      onBackButtonPress={() => close(true)}
      confirmationButtonTitle={t('closeEditorConfirmation:cancelButton.title')}
      onConfirmationButtonPress={() => close(false)}
    />
  );
}
