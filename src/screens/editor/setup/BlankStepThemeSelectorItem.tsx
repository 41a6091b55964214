/*
 * Draws one value of an attribute as a radio card with its name and, if it has one, its picture. A
 * press on a card that is not ticked clears the photo selection and stores the value; the tick
 * itself comes back from the parent through the selected id.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import Animated from 'react-native-reanimated';
import { LoadingState } from '@/common/LoadingState';
import type { AttributeValue } from '@/editor/project/AttributeValue';
import { useStores } from '@/stores/useStores';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { H2 } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface BlankStepThemeSelectorItemProps {
  attributeId: string;
  /**
   * The parent passes the id of a substitute here before it is stored, so this can be ahead of the
   * attribute's own selection.
   */
  selectedValueId: string;
  attributeValue: AttributeValue;
}

export const BlankStepThemeSelectorItem = observer(function BlankStepThemeSelectorItem({
  attributeId,
  selectedValueId,
  attributeValue,
}: BlankStepThemeSelectorItemProps) {
  const { editorStore, photoStore } = useStores();
  const { displayName, thumbnail } = attributeValue;
  const isSelected = attributeValue.id === selectedValueId;
  const selection = useAnimatedSelectionStyle(isSelected);
  // Width by height. The picture is square until it has loaded, then takes its own shape: 1200 by
  // 900 gives 1.33. A ratio that comes out as zero or not a number falls back to 1.
  const [aspectRatio, setAspectRatio] = useState(1);

  const choose = () => {
    // Must come before the disposal, or pressing the ticked card again would lose the chosen
    // photos with no change of design.
    if (isSelected) return;
    // Photos chosen for another design may not fit this one.
    photoStore.selection.dispose();
    editorStore.attributes.setSelectedValueForProject(attributeId, attributeValue);
  };
  return (
    <Touchable
      accessibilityLabel={displayName}
      role="radio"
      aria-checked={isSelected}
      // A project that is being created would not have it.
      disabled={editorStore.createNewProjectLoadingState === LoadingState.LOADING}
      onPress={choose}
    >
      <Animated.View
        style={[{ gap: 12, padding: 16, borderWidth: 1.5, borderRadius: useTheme().radius[2] }, selection]}
      >
        <H2>{displayName}</H2>
        {thumbnail ? (
          <CustomImage
            source={{ uri: thumbnail }}
            contentFit="contain"
            contentPosition="bottom"
            onLoad={({ source }) => setAspectRatio(Number((source.width / source.height).toFixed(2)) || 1)}
            style={{ width: '100%', aspectRatio }}
          />
        ) : null}
      </Animated.View>
    </Touchable>
  );
});
