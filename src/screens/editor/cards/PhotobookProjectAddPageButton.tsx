import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';

/** Adds an empty copy of the slide after it, as long as the product can take more pages. */
export const PhotobookProjectAddPageButton = observer(function PhotobookProjectAddPageButton({
  slideIndex,
}: {
  slideIndex: number;
}) {
  const { presentation } = useStores().editorStore;
  if (!presentation || presentation.hasPhotobookReachedMaxPages) return null;
  return (
    <Button
      type="outline"
      leftIcon="add"
      title={t('editor:addPageButton.title')}
      onPress={() => {
        presentation.duplicateSlideAtIndex(slideIndex);
        // The new page takes the button's place, and its empty slots would take the second of two quick taps.
        pauseTouch();
      }}
      style={{ marginTop: 20, paddingVertical: 0 }}
    />
  );
});
