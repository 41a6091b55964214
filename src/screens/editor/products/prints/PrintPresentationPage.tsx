/*
 * Draws one print as a card whose touches depend on the selection in the store. While none is
 * active, a long press, the counter or the button on the right selects this print and activates
 * the selection. While one is active, a plain press toggles the print, and a check stands in place
 * of the button. The state is shared, so the cards of all prints change over together.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { Pressable, type View } from 'react-native';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { SlideLayerDepth } from '@/editor/kinds/SlideLayerDepth';
import type { Slide } from '@/editor/presentation/Slide';
import { t } from '@/i18n/t';
import { ProjectPageUI } from '@/screens/editor/cards/ProjectPageUI';
import { SlideButton } from '@/screens/editor/cards/SlideButton';
import { useStores } from '@/stores/useStores';
import { Check } from '@/ui/components/controls/Check';
import { roleKeys } from '@/ui/components/touch/roleKeys';
import { PrintSlideCounter } from './PrintSlideCounter';

interface PrintPresentationPageProps {
  slide: Slide;
  index: number;
}

const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.EDITOR];

/** A print. Held down, or by its buttons, it begins a selection. */
export const PrintPresentationPage = observer(function PrintPresentationPage({
  slide,
  index,
}: PrintPresentationPageProps) {
  const { editorStore, services } = useStores();
  const { slideSelection } = editorStore;
  const { isActive } = slideSelection;
  const isSelected = slideSelection.selectedSlides.has(slide.id);
  const name = t('editor:print.accessibilityLabel', { number: index + 1 });
  const counter = useRef<View>(null);

  // The print is selected before the selection is activated, so that whatever reacts to `isActive`
  // finds it there already. The long press and the counter call this during an active selection
  // too, not only at its start.
  const beginSelection = () => {
    slideSelection.selectSlide(slide.id);
    slideSelection.activate();
  };
  // Reached only while a selection is active, as `onPress` is undefined otherwise. The check lets
  // pointers through, so a tap on it lands on the card and ends here as well.
  const toggle = () => {
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Prints Presentation Page toggle selection', {
      slideId: slide.id,
    });
    slideSelection.toggleSlide(slide.id);
  };
  return (
    <Pressable
      testID="PrintPresentationPage"
      // The photo inside takes the keys and tells its own name.
      accessible={false}
      tabIndex={-1}
      // The buttons of all prints are called the same.
      role="group"
      aria-label={name}
      onPress={isActive ? toggle : undefined}
      onLongPress={beginSelection}
    >
      <ProjectPageUI slide={slide} />
      <PrintSlideCounter ref={counter} slide={slide} onPress={beginSelection} />
      {isActive ? (
        <Check
          selected={isSelected}
          accessible
          role="checkbox"
          aria-checked={isSelected}
          aria-label={name}
          {...roleKeys('checkbox')}
          style={{
            position: 'absolute',
            top: 12,
            right: 12,
            zIndex: SlideLayerDepth.PRESENTATION_PAGE_BUTTON,
            pointerEvents: 'none',
          }}
        />
      ) : (
        <SlideButton
          side="right"
          accessibilityLabel={t('editor:activateSelectionModeButton.accessibilityLabel')}
          onPress={() => {
            // This button goes while prints are selected. Afterwards the keyboard would start at the top of the page.
            counter.current?.focus();
            // The focus has to move before this, while the button still stands. The counter can
            // take it because it is drawn in both states.
            beginSelection();
          }}
        />
      )}
    </Pressable>
  );
});
