/*
 * Draws the bar with three ways on: to the photo gallery, to the order of the slides and to the
 * image actions. The gallery opens through a hook, the other two by a route. All three share one
 * button, which fades while it is pressed and gives a light haptic tick before it runs its action.
 * Nothing is read from the store here.
 */
import { Pressable } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/t';
import { haptics } from '@/platform/haptics';
import { router } from '@/platform/router';
import { useOpenGallery } from '@/screens/editor/shell/useOpenGallery';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Icon } from '@/ui/components/pictures/Icon';
import { CaptionBold } from '@/ui/components/text/Typography';
import { TouchArea } from '@/ui/components/touch/TouchArea';
import type { ImageName } from '@/ui/icons/pictures';

/** Leads to what concerns the whole book. */
export function TabEditorBottomBar() {
  const openGallery = useOpenGallery();
  return (
    <BottomBar style={{ justifyContent: 'space-around' }}>
      <Option icon="icon_photo_gallery" text={t('editor:tabEditorBottomBarPhotosButton.title')} onPress={openGallery} />
      <Option
        icon="icon_order_change"
        text={t('editor:tabEditorBottomBarSlidesOrderButton.title')}
        onPress={() => router.navigate('/editor/presentation/slides-order')}
      />
      <Option
        icon="icon_photo_edit"
        text={t('editor:tabEditorBottomBarPhotosEditionButton.title')}
        onPress={() => router.navigate('/editor/presentation/image-actions')}
      />
    </BottomBar>
  );
}

interface OptionProps {
  icon: ImageName;
  text: string;
  onPress: () => void;
}

function Option({ icon, text, onPress }: OptionProps) {
  // Lives outside React's state: a press changes the shared value and the animated style follows,
  // without a render of the button.
  const opacity = useSharedValue(1);
  // Goes on the inner view and not on the Pressable, so the icon and caption fade while TouchArea,
  // their sibling, keeps its own look.
  const look = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Pressable
      role="button"
      aria-label={text}
      hitSlop={12}
      onPressIn={() => opacity.set(withTiming(0.6, { duration: 90 }))}
      onPressOut={() => opacity.set(withTiming(1, { duration: 120 }))}
      onPress={() => {
        // Comes first, so the tick is requested before the action can navigate away from this
        // screen.
        haptics.impact('light');
        onPress();
      }}
    >
      <TouchArea />
      <Animated.View style={[{ alignItems: 'center', gap: 4 }, look]}>
        <Icon name={icon} />
        <CaptionBold>{text}</CaptionBold>
      </Animated.View>
    </Pressable>
  );
}
