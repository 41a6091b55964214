/*
 * Leads through a number of steps in a modal over the page and tells the parent when the user is
 * done. The shared value `progress` ties the parts together: the carousel and the pager indicator
 * are given it, a reaction derives the button's label from it, and a press reads it to choose
 * between moving on and closing. A single step is drawn without carousel and indicator, and
 * `progress` then stays at 0. The tutorial never hides itself; it waits for the parent to change
 * `visible`.
 */
import { BlurView } from 'expo-blur';
import { Fragment, useEffect, useId, useRef, useState, type ReactNode } from 'react';
import { Modal, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '@/i18n/t';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { Carousel, type CarouselHandle } from '@/ui/components/carousel/Carousel';
import { CarouselPagerIndicator } from '@/ui/components/carousel/CarouselPagerIndicator';
import { Checkbox } from '@/ui/components/controls/Checkbox';
import { BodyNormal } from '@/ui/components/text/Typography';
import { startAtTop } from '@/ui/components/touch/startAtTop';

interface TutorialProps<Step> {
  /** At least one. */
  steps: readonly Step[];
  visible: boolean;
  /** Must hide the tutorial; receives whether the user asked not to see it again. */
  onComplete: (doNotShowAgain: boolean) => void;
  /**
   * Without it the pages are blank.
   */
  renderSlide?: (step: Step, index: number) => ReactNode;
  /**
   * While it is off nothing here can change the answer, which starts as false.
   */
  showDoNotShowAgainCheckbox?: boolean;
  /**
   * An empty text counts as none for all three texts, and the translated default is used.
   */
  nextButtonText?: string;
  closeButtonText?: string;
  doNotShowAgainText?: string;
}

export function Tutorial<Step>({
  steps,
  visible,
  onComplete,
  renderSlide,
  showDoNotShowAgainCheckbox = false,
  nextButtonText,
  closeButtonText,
  doNotShowAgainText,
}: TutorialProps<Step>) {
  const { color } = useTheme();
  const { width } = useWindowDimensions();
  // Set right from the start, so that a single step does not first show the label for moving on.
  const [isLastStep, setIsLastStep] = useState(steps.length === 1);
  // Outlives the hiding as long as the parent keeps the component mounted: a tick set once is
  // still there at the next showing.
  const [doNotShowAgain, setDoNotShowAgain] = useState(false);
  const progress = useSharedValue(0);
  const carousel = useRef<CarouselHandle>(null);
  // 0 for a single step. This is why `steps` must not be empty: -1 is never reached by `progress`,
  // and without a carousel a press would do nothing.
  const lastIndex = steps.length - 1;
  const stepsId = useId();
  // The component may stay mounted while hidden, and `progress` would still stand at the page
  // where the user left. The returned function runs when the tutorial is hidden or unmounted, not
  // when it opens.
  useEffect(() => {
    if (!visible) return;
    progress.set(0);
    // It comes by itself, so no button of this page has the focus back afterwards.
    return startAtTop;
  }, [visible, progress]);
  // Watches `progress` on the UI thread. With four steps `lastIndex` is 3, and the label changes
  // at 2.5, in either direction.
  useAnimatedReaction(
    () => progress.get() >= lastIndex - 0.5,
    (isLast, wasLast) => {
      // Only a crossing is sent to React, so a swipe does not draw the whole tutorial again in
      // every frame. At the first run `wasLast` is null, which brings the state in line once.
      if (isLast !== wasLast) scheduleOnRN(setIsLastStep, isLast);
    },
    [lastIndex],
  );

  // Has to stay below all hooks, which React needs in the same number at every drawing.
  if (!visible) return null;
  // Compares exactly: with three steps, at 1.7 the label already speaks of closing but a press
  // calls `next`, and only at 2 does it complete. Closing by `onRequestClose` does not ask for the
  // last step and works from any page.
  const press = () => {
    // The label changes half a page earlier than the carousel arrives; until then a press still moves on.
    if (progress.get() === lastIndex) onComplete(doNotShowAgain);
    else carousel.current?.next();
  };

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      // The focus is on the button, and the steps would go unheard.
      aria-labelledby={stepsId}
      // The back button of a phone, or Escape.
      onRequestClose={() => onComplete(doNotShowAgain)}
    >
      <GestureHandlerRootView style={{ flex: 1 }}>
        <BlurView intensity={15} tint="dark" style={StyleSheet.absoluteFill}>
          <View style={{ flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.75)' }} />
        </BlurView>
        <View id={stepsId} style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
          {lastIndex > 0 ? (
            <Carousel
              ref={carousel}
              items={steps}
              renderItem={(step, index) => renderSlide?.(step, index)}
              width={width}
              height="100%"
              progress={progress}
            />
          ) : (
            steps.map((step, index) => <Fragment key={index}>{renderSlide?.(step, index)}</Fragment>)
          )}
        </View>
        {lastIndex > 0 ? (
          <View style={{ flex: 0.2, justifyContent: 'center' }}>
            <CarouselPagerIndicator
              variant="light"
              count={steps.length}
              progress={progress}
              onPress={(index) => carousel.current?.show(index)}
            />
          </View>
        ) : null}
        <BottomBar
          hideShadow
          style={{
            backgroundColor: 'transparent',
            borderTopWidth: 1,
            borderTopColor: color.gray[200],
            ...(showDoNotShowAgainCheckbox ? { flexDirection: 'column', gap: 22 } : { gap: 0 }),
          }}
        >
          {showDoNotShowAgainCheckbox ? (
            <View style={{ flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 12 }}>
              <Checkbox
                checked={doNotShowAgain}
                onChange={setDoNotShowAgain}
                accessibilityLabel={t(
                  doNotShowAgain
                    ? 'common:checkbox.accessibilityLabel.selected'
                    : 'common:checkbox.accessibilityLabel.unselected',
                )}
              />
              <BodyNormal style={{ color: color.white, textAlign: 'center' }}>
                {doNotShowAgainText || t('common:doNotShowAgain.text')}
              </BodyNormal>
            </View>
          ) : null}
          <Button
            title={isLastStep ? closeButtonText || t('common:close.text') : nextButtonText || t('common:next.text')}
            onPress={press}
          />
        </BottomBar>
      </GestureHandlerRootView>
    </Modal>
  );
}
