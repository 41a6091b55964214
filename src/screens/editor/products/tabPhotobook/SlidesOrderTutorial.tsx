/*
 * Shows a tutorial of a single step about changing the order of the slides. The store's tutorials
 * decide whether it is visible, and the answer to the checkbox goes back to them on completion, so
 * nothing is kept here. As an observer, the component renders again when that flag changes.
 */
import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { PhotoSelectionTutorialSlide } from '@/ui/components/displays/PhotoSelectionTutorialSlide';
import { Tutorial } from '@/ui/components/displays/Tutorial';

export const SlidesOrderTutorial = observer(function SlidesOrderTutorial() {
  const { tutorials } = useStores().editorStore;
  return (
    <Tutorial
      visible={tutorials.shouldShowSlidesOrderTutorial}
      onComplete={(doNotShowAgain) => tutorials.setSlidesOrderTutorialAsAlreadySeen(doNotShowAgain)}
      showDoNotShowAgainCheckbox
      doNotShowAgainText={t('slidesOrder:tutorialDoNotShowAgain.text')}
      closeButtonText={t('slidesOrder:tutorialButton.title')}
      renderSlide={(slide) => <PhotoSelectionTutorialSlide slide={slide} />}
      steps={[
        {
          title: t('slidesOrder:tutorialTitle.text'),
          description: t('slidesOrder:tutorialDescription.text'),
          icon: 'icon_change_order' as const,
        },
      ]}
    />
  );
});
