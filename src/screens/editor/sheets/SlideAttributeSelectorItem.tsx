/*
 * Shows one value of an attribute as a row with picture and name, and on a tap sets it for the
 * selected slides. The row doesn't mark itself: whether it is selected comes from its parent,
 * which has to render again after the change.
 */
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { EditorType } from '@/common/EditorType';
import type { AttributeValue } from '@/editor/project/AttributeValue';
import { useTask } from '@/screens/account/useTask';
import { useStores } from '@/stores/useStores';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyBold } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface SlideAttributeSelectorItemProps {
  attributeId: string;
  value: AttributeValue;
  /** All selected prints have it. */
  isSelected: boolean;
}

export function SlideAttributeSelectorItem({ attributeId, value, isSelected }: SlideAttributeSelectorItemProps) {
  const { editorStore } = useStores();
  const { radius } = useTheme();
  const selection = useAnimatedSelectionStyle(isSelected);
  // Closing the sheet doesn't take the choice back.
  const { execute } = useCancellableFlow({ disableUnmountAutoCleanup: true });
  const start = useTask();
  // The selection is read at the tap and not while rendering. This component doesn't observe the
  // store, so a list taken earlier could be out of date.
  const choose = async () => {
    const { attributes, slideSelection } = editorStore;
    // The copy keeps the ids of this choice fixed, even if the selection changes while the
    // presentation reloads.
    const slideIds = Array.from(slideSelection.selectedSlides);
    await execute(
      attributes.setSelectedValueForSlidesAndReloadPresentation(slideIds, attributeId, value.id, EditorType.YOL),
    );
  };
  // The picture's box keeps its place without a thumbnail, so that all names start at the same
  // distance: 96 wide at 95 to 56 is about 57 high.
  return (
    <Touchable
      accessibilityLabel={value.displayName}
      role="radio"
      aria-checked={isSelected}
      onPress={() => start(choose)}
    >
      <Animated.View
        style={[
          {
            flexDirection: 'row',
            alignItems: 'center',
            gap: 16,
            padding: 8,
            borderWidth: 1.5,
            borderRadius: radius[2],
          },
          selection,
        ]}
      >
        <View style={{ width: 96, aspectRatio: 95 / 56 }}>
          {value.thumbnail ? (
            <CustomImage
              source={{ uri: value.thumbnail }}
              contentFit="contain"
              style={{ width: '100%', height: '100%' }}
            />
          ) : null}
        </View>
        <BodyBold style={{ flex: 1 }}>{value.displayName}</BodyBold>
      </Animated.View>
    </Touchable>
  );
}
