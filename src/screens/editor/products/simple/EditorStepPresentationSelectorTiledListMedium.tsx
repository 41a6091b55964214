/*
 * Lays out the values of one attribute as wrapping tiles, which form a radio group named after the
 * step. The step gives the attribute's id, and the product family in the store gives the
 * attribute. Each tile gets its own value along with the id of the selected one.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { StepComponent } from '@/editor/project/StepConfiguration';
import { useStores } from '@/stores/useStores';
import { BodyBold } from '@/ui/components/text/Typography';
import { EditorStepPresentationSelectorTiledListMediumItem } from './EditorStepPresentationSelectorTiledListMediumItem';

/** The values of an attribute as tiles. */
export const EditorStepPresentationSelectorTiledListMedium = observer(
  function EditorStepPresentationSelectorTiledListMedium({
    stepComponent: { name, attributeId },
  }: {
    stepComponent: StepComponent;
  }) {
    const { productFamily } = useStores().editorStore;
    // Asks for a list of one id and takes its first entry. Without a product family there is none,
    // and not even the title is drawn.
    const [attribute] = productFamily?.getAttributesByIds([attributeId]) ?? [];
    if (!attribute) return null;
    return (
      <View style={{ gap: 12 }}>
        <BodyBold>{name}</BodyBold>
        <View
          role="radiogroup"
          aria-label={name}
          style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 12 }}
        >
          {attribute.values.map((value) => (
            <EditorStepPresentationSelectorTiledListMediumItem
              key={value.id}
              attribute={attribute}
              attributeValue={value}
              selectedValueId={attribute.selectedValueId}
            />
          ))}
        </View>
      </View>
    );
  },
);
