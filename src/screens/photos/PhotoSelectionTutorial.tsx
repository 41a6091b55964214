import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { PhotoSelectionTutorialSlide } from '@/ui/components/displays/PhotoSelectionTutorialSlide';
import { Tutorial } from '@/ui/components/displays/Tutorial';

/** Shown once, on the first visit to an album. */
export const PhotoSelectionTutorial = observer(function PhotoSelectionTutorial() {
  const { photoStore } = useStores();
  return (
    <Tutorial
      visible={photoStore.shouldShowGalleryTutorial}
      onComplete={() => photoStore.setTutorialAsAlreadySeen()}
      nextButtonText={t('selectionTutorial:buttonNext.title')}
      closeButtonText={t('selectionTutorial:buttonClose.title')}
      renderSlide={(slide) => <PhotoSelectionTutorialSlide slide={slide} />}
      steps={[
        {
          title: t('selectionTutorial:firstStep.title'),
          description: t('selectionTutorial:firstStep.description'),
          icon: 'icon_long_press' as const,
        },
        {
          title: t('selectionTutorial:secondStep.title'),
          description: t('selectionTutorial:secondStep.description'),
          icon: 'icon_multiselect' as const,
        },
      ]}
    />
  );
});
