import { observer } from 'mobx-react-lite';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { LoadingState } from '@/common/LoadingState';
import type { Variant } from '@/common/offer/Variant';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';

export const VariantsBottomBar = observer(function VariantsBottomBar({
  selectedVariant,
}: {
  selectedVariant: Variant;
}) {
  const { editorStore, services } = useStores();

  const openNewProject = () => {
    services.analytics.logEvent(
      AnalyticsEventType.EVENT,
      [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.OFFER],
      'Next',
      { isVariantSelectorAllowed: false, selectedVariantId: selectedVariant.id },
    );
    void editorStore.openNewProject(selectedVariant);
  };

  return (
    <BottomBar>
      <Button
        title={t('variants:nextButton.title')}
        disabled={editorStore.openNewProjectLoadingState === LoadingState.LOADING}
        onPress={openNewProject}
        style={{ flex: 1 }}
      />
    </BottomBar>
  );
});
