/*
 * Shows the step that the route's index names and leads on to the next one. The step comes from
 * the product family in the store, and its components are stacked in the order above, default,
 * below. The bottom bar gets the following index and decides whether that is another step or the
 * creation of the project. Failures of the creation or of loading attributes replace the content
 * until they are cleared.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { HeaderBackButtonForNestedStackFirstScreen } from '@/ui/navigation/HeaderBackButtonForNestedStackFirstScreen';
import { Stack } from '@/ui/navigation/Stack';
import { BlankStepBottomBar } from './BlankStepBottomBar';
import { BlankStepComponent } from './BlankStepComponent';
import { StepComponentUtil } from './StepComponentUtil';

/** One of the choices to make before a project exists. */
export const BlankStepScreen = observer(function BlankStepScreen() {
  // Route parameters are strings, and a route without one means the first step.
  const index = Number.parseInt(useLocalSearchParams<{ index?: string }>().index ?? '0', 10);
  const { editorStore } = useStores();
  const { attributes, productFamily, createNewProjectLoadingState } = editorStore;
  const step = productFamily?.getBlankStepByIndex(index);
  // Covers both a missing product family and an index without a step, so everything below can rely
  // on a step.
  if (!step) return <Redirect href="/editor/presentation" />;

  const { aboveStepComponents, defaultStepComponents, belowStepComponents } =
    StepComponentUtil.getStepsComponentsGroupedByPlacement(step.stepComponents);
  // Starts nothing again: it only resets the states, after which the person can press the button
  // once more.
  const clearFailure = () => {
    editorStore.setCreateNewProjectLoadingState(LoadingState.DONE);
    // Both states feed the combined error below, so resetting just one would leave a failure of
    // the other on screen.
    attributes.setLoadingState(LoadingState.DONE);
  };
  // Only step 0 sets its own back button. For later steps the spread of false adds no option, so
  // headerLeft stays unset here.
  return (
    <View style={{ flex: 1 }}>
      <Stack.Screen
        options={{
          headerTitle: step.displayName,
          ...(index === 0 && { headerLeft: HeaderBackButtonForNestedStackFirstScreen }),
        }}
      />
      <LoadingStateSwitcher
        // The button shows progress.
        loadingState={LoadingStateUtil.getCombinedErrorState([
          createNewProjectLoadingState,
          attributes.attributeLoadingState,
        ])}
        tryAgainCallback={clearFailure}
      >
        <View style={{ flex: 1 }}>
          {[...aboveStepComponents, ...defaultStepComponents, ...belowStepComponents].map((component) => (
            <BlankStepComponent key={component.id} component={component} headerTitle={step.displayName} />
          ))}
        </View>
        <BlankStepBottomBar nextIndex={index + 1} />
      </LoadingStateSwitcher>
    </View>
  );
});
