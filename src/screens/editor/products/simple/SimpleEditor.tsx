/*
 * Shows the slides of the product in a `SlideList` and hands it a footer with a selector for each
 * step component of the tiled medium kind. Step components of other kinds are left out.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { StepComponentViews } from '@/editor/kinds/StepComponentViews';
import type { Slide } from '@/editor/presentation/Slide';
import { SlideList } from '@/screens/editor/products/SlideList';
import { useStores } from '@/stores/useStores';
import { EditorStepPresentationSelectorTiledListMedium } from './EditorStepPresentationSelectorTiledListMedium';
import { SimplePresentationPage } from './SimplePresentationPage';

/** The pages of a mug, a canvas and the like, and below them what can be chosen for the whole product. */
export const SimpleEditor = observer(function SimpleEditor() {
  const { editorStepComponentData } = useStores().editorStore.steps;
  // The filter keeps the order of the steps, so the selectors stand in that order. Without a match
  // the footer is an empty box.
  const selectors = editorStepComponentData.filter(
    ({ viewClassName }) => viewClassName === StepComponentViews.SELECTOR_TILED_LIST_MEDIUM,
  );
  return (
    <SlideList
      renderSlide={renderPage}
      footer={
        <View style={{ gap: 24 }}>
          {selectors.map((stepComponent) => (
            <EditorStepPresentationSelectorTiledListMedium key={stepComponent.id} stepComponent={stepComponent} />
          ))}
        </View>
      }
    />
  );
});

/**
 * Stands outside the component, so the list gets the same function at every render.
 */
const renderPage = (slide: Slide, index: number) => <SimplePresentationPage slide={slide} index={index} />;
