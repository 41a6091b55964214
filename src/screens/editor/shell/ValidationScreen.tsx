import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { PresentationValidationStatus } from '@/editor/kinds/PresentationValidationStatus';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { endOfWayBack } from '@/platform/wayBack';
import { useStores } from '@/stores/useStores';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { pauseTouchLonger } from '@/ui/components/touch/pauseTouch';
import { useSubmitOrder } from './useSubmitOrder';

const { EMPTY_IMAGE_SLOTS, VERY_LOW_QUALITY_PHOTOS, LOW_QUALITY_PHOTOS } = PresentationValidationStatus;

/** What somebody accepts who goes on in spite of each. */
const acceptedStatuses = {
  [EMPTY_IMAGE_SLOTS]: [EMPTY_IMAGE_SLOTS],
  [VERY_LOW_QUALITY_PHOTOS]: [VERY_LOW_QUALITY_PHOTOS, LOW_QUALITY_PHOTOS],
  [LOW_QUALITY_PHOTOS]: [LOW_QUALITY_PHOTOS],
};

const isReason = (text: string | undefined): text is keyof typeof acceptedStatuses =>
  text !== undefined && Object.hasOwn(acceptedStatuses, text);

/** Says what speaks against ordering the project as it is. */
export function ValidationScreen() {
  const { editorStore } = useStores();
  const params = useLocalSearchParams<{ reason?: string }>();
  const reason = isReason(params.reason) ? params.reason : LOW_QUALITY_PHOTOS;
  // The submission outlives this screen, which closes first, but not the editor.
  const { submitOrder, cancel } = useSubmitOrder({ disableUnmountAutoCleanup: true });
  useEffect(() => editorStore.addCancellableTask(cancel), [editorStore, cancel]);
  // The button that goes on lies where the one that leads here was.
  useEffect(pauseTouchLonger, []);

  return (
    <ErrorScreenLayout
      icon="icon_warning_big"
      title={t(`editor:${reason}ErrorTitle.text`)}
      subtitle={t(`editor:${reason}ErrorSubtitle.text`)}
      backButtonTitle={t(`editor:${reason}ErrorBackButton.title`)}
      onBackButtonPress={() => router.back()}
      autoWidthBackButton
      confirmationButtonTitle={t(`editor:${reason}ErrorConfirmButton.title`)}
      onConfirmationButtonPress={() => {
        router.back();
        void endOfWayBack().then(() => submitOrder(acceptedStatuses[reason]));
      }}
    />
  );
}
