/*
 * Offers the values of one attribute as a group of radio cards, leaving out those made for other
 * products if the step asks for it. When the selected value is among those left out, a substitute
 * is worked out while drawing, ticked at once, and stored by an effect when the screen has focus.
 * Once it is stored, the selection is on offer again and no substitute arises.
 */
import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { ScrollView, View } from 'react-native';
import type { TemplatedStepComponent } from '@/editor/project/TemplatedStepComponent';
import { useStores } from '@/stores/useStores';
import { BodyNormal } from '@/ui/components/text/Typography';
import { BlankStepThemeSelectorItem } from './BlankStepThemeSelectorItem';
import { readStepProps } from './readStepProps';
import { StepComponentUtil } from './StepComponentUtil';

/** The values of an attribute as cards with pictures. */
export const BlankStepThemeSelector = observer(function BlankStepThemeSelector({
  templatedComponent: { attributeId, props },
}: {
  templatedComponent: TemplatedStepComponent;
}) {
  const { attributes, productFamily, product } = useStores().editorStore;
  const { title, restrictAttributeOptionsToAvailableProductID: isRestricted } = readStepProps(props);
  const [attribute] = productFamily?.getAttributesByIds([attributeId]) ?? [];
  const values = (attribute?.values ?? []).filter(
    (value) => !isRestricted || StepComponentUtil.filterAvailableProductId(value, product?.id ?? ''),
  );
  const { selectedValueId = '', defaultValueId } = attribute ?? {};
  // The search covers the offered values, not all of the attribute's, so a default that was left
  // out is passed over for the first one offered. If none is offered, there is no substitute and
  // nothing is stored.
  const find = (id: string | undefined) => values.find((value) => value.id === id);
  // What was selected beforehand may not suit the product, which could not be made then.
  const substitute = selectedValueId && !find(selectedValueId) ? (find(defaultValueId) ?? values[0]) : undefined;
  // Not while a project is in front, whose family this is by then.
  useFocusEffect(
    useCallback(() => {
      if (substitute) attributes.setSelectedValueForProject(attributeId, substitute);
    }, [attributes, attributeId, substitute]),
  );
  // This return has to stay below the focus effect, since hooks must run in the same order at each
  // drawing.
  if (!attribute) return null;
  return (
    <ScrollView style={{ flex: 1 }} contentContainerStyle={{ gap: 16, padding: 16 }}>
      {title ? <BodyNormal style={{ textAlign: 'center' }}>{title}</BodyNormal> : null}
      <View role="radiogroup" aria-label={title} style={{ gap: 16 }}>
        {values.map((value) => (
          <BlankStepThemeSelectorItem
            key={value.id}
            attributeId={attributeId}
            selectedValueId={substitute?.id ?? selectedValueId}
            attributeValue={value}
          />
        ))}
      </View>
    </ScrollView>
  );
});
