/*
 * Explains the long press on a photo in a tutorial of one step. The store decides whether it is
 * visible.
 */
import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { PhotoSelectionTutorialSlide } from '@/ui/components/displays/PhotoSelectionTutorialSlide';
import { Tutorial } from '@/ui/components/displays/Tutorial';

export const ImageActionsTutorial = observer(function ImageActionsTutorial() {
  const { tutorials } = useStores().editorStore;
  return (
    <Tutorial
      visible={tutorials.shouldShowImageActionsTutorial}
      onComplete={(doNotShowAgain) => tutorials.setImageActionsTutorialAsAlreadySeen(doNotShowAgain)}
      showDoNotShowAgainCheckbox
      doNotShowAgainText={t('imageActions:tutorialDoNotShowAgain.text')}
      closeButtonText={t('imageActions:tutorialButton.title')}
      renderSlide={(slide) => <PhotoSelectionTutorialSlide slide={slide} />}
      steps={[
        {
          title: t('imageActions:tutorialTitle.text'),
          description: t('imageActions:tutorialDescription.text'),
          icon: 'icon_long_press' as const,
        },
      ]}
    />
  );
});
