/*
 * Lists an attribute's values as a radio group and marks the one that the whole selection shares.
 * The rows write the choice to the store, and this component reads the shared value from there
 * again when it renders.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Attribute } from '@/editor/project/Attribute';
import { useStores } from '@/stores/useStores';
import { getSharedValueId } from './getSharedValueId';
import { SlideAttributeSelectorItem } from './SlideAttributeSelectorItem';

/** The values of an attribute that each print has for itself. A choice goes to all selected prints. */
export const SlideAttributeSelectorModal = observer(function SlideAttributeSelectorModal({
  attribute,
}: {
  attribute?: Attribute;
}) {
  const { editorStore } = useStores();
  if (!attribute) return null;
  // Undefined when the selected prints differ, and then no row is marked.
  const sharedValueId = getSharedValueId(editorStore, attribute.id);
  return (
    <View role="radiogroup" style={{ gap: 12, paddingHorizontal: 16 }}>
      {attribute.values.map((value) => (
        <SlideAttributeSelectorItem
          key={value.id}
          attributeId={attribute.id}
          value={value}
          isSelected={value.id === sharedValueId}
        />
      ))}
    </View>
  );
});
