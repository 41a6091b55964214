import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';

/** Asks before a changed crop is thrown away. */
export const ImageEditorDismissConfirmationScreen = () => (
  <ErrorScreenLayout
    icon="icon_warning_big"
    title={t('imageEditorDismissConfirmation:title.text')}
    subtitle={t('imageEditorDismissConfirmation:description.text')}
    backButtonTitle={t('imageEditorDismissConfirmation:cancelButton.title')}
    onBackButtonPress={() => router.back()}
    confirmationButtonTitle={t('imageEditorDismissConfirmation:confirmButton.title')}
    // This screen and the image editor below it.
    onConfirmationButtonPress={() => router.dismiss(2)}
    autoWidthConfirmButton
  />
);
