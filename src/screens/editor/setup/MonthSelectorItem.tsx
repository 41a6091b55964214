import { useNavigation } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { LoadingState } from '@/common/LoadingState';
import type { AttributeValue } from '@/editor/project/AttributeValue';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyBold, BodyNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface MonthSelectorItemProps {
  attributeId: string;
  selectedValueId: string;
  attributeValue: AttributeValue;
}

/** In milliseconds, in which the check mark is seen to move. */
const delay = 200;

export const MonthSelectorItem = observer(function MonthSelectorItem({
  attributeId,
  selectedValueId,
  attributeValue,
}: MonthSelectorItemProps) {
  const { attributes, createNewProjectLoadingState } = useStores().editorStore;
  const { check } = useTheme().color;
  const navigation = useNavigation();

  const isSelected = attributeValue.id === selectedValueId;
  const Name = isSelected ? BodyBold : BodyNormal;
  const choose = () => {
    attributes.setSelectedValueForProject(attributeId, attributeValue);
    // Another month or the way back may have been pressed meanwhile.
    setTimeout(() => navigation.isFocused() && router.back(), delay);
  };
  return (
    <Touchable
      accessibilityLabel={attributeValue.displayName}
      role="radio"
      aria-checked={isSelected}
      // The list may have been opened in the moment in which its calendar began to be created.
      disabled={createNewProjectLoadingState === LoadingState.LOADING}
      onPress={choose}
      style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 48 }}
    >
      <Name>{attributeValue.displayName}</Name>
      {isSelected ? <CustomImage source="icon_check" style={{ width: 24, height: 24, tintColor: check[400] }} /> : null}
    </Touchable>
  );
});
