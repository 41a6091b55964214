/*
 * Draws one value of an attribute as a radio tile and, on a press, makes it the project's choice.
 * The press goes through `start` to `choose`, which hands the store's flow to `execute` and pauses
 * touches when that is done. Whether the tile looks and reads as chosen follows from
 * `selectedValueId` alone: nothing is kept here, so the parent has to pass the new id down.
 */
import Animated from 'react-native-reanimated';
import { EditorType } from '@/common/EditorType';
import type { Attribute } from '@/editor/project/Attribute';
import type { AttributeValue } from '@/editor/project/AttributeValue';
import { useTask } from '@/screens/account/useTask';
import { useStores } from '@/stores/useStores';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyBold } from '@/ui/components/text/Typography';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface TileProps {
  attribute: Attribute;
  attributeValue: AttributeValue;
  selectedValueId: string;
}

export function EditorStepPresentationSelectorTiledListMediumItem({
  attribute,
  attributeValue: { id, displayName, thumbnail },
  selectedValueId,
}: TileProps) {
  const { attributes } = useStores().editorStore;
  const { color, radius } = useTheme();
  const isSelected = id === selectedValueId;
  const selection = useAnimatedSelectionStyle(isSelected);
  const { execute } = useCancellableFlow();
  const start = useTask();
  const choose = async () => {
    // A press on the chosen tile ends here, so nothing is reloaded for a value that is already
    // set.
    if (isSelected) return;
    // The wait puts the pause after the reload, when the page may have its new shape. If the flow
    // rejects, the pause is not reached.
    await execute(attributes.setSelectedValueForProjectAndReloadPresentation(attribute.id, id, EditorType.YOL));
    // A page of another shape moves up or down under the finger.
    pauseTouch();
  };
  // Three bases of 29% take 87% of a row and leave 13% for gaps; a fourth would need 116%.
  return (
    <Touchable
      accessibilityLabel={displayName}
      role="radio"
      aria-checked={isSelected}
      onPress={() => start(choose)}
      // Two in a row, three where the names are short.
      style={{ flexGrow: 1, flexBasis: '29%' }}
    >
      <Animated.View
        style={[
          {
            flexGrow: 1,
            alignItems: 'center',
            justifyContent: 'center',
            gap: 8,
            paddingHorizontal: 8,
            paddingVertical: 12,
            borderWidth: 1.5,
            borderRadius: radius[2],
          },
          selection,
        ]}
      >
        {thumbnail ? (
          <CustomImage
            source={{ uri: thumbnail }}
            tintColor={color.gray[500]}
            contentFit="contain"
            style={{ width: 32, height: 32 }}
          />
        ) : null}
        <BodyBold style={{ textAlign: 'center' }}>{displayName}</BodyBold>
      </Animated.View>
    </Touchable>
  );
}
