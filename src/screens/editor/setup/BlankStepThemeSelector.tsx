import { observer } from 'mobx-react-lite';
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
  const { productFamily, product } = useStores().editorStore;
  const [attribute] = productFamily?.getAttributesByIds([attributeId]) ?? [];
  if (!attribute) return null;
  const { title, restrictAttributeOptionsToAvailableProductID: isRestricted } = readStepProps(props);
  const values = attribute.values.filter(
    (value) => !isRestricted || StepComponentUtil.filterAvailableProductId(value, product?.id ?? ''),
  );
  return (
    <ScrollView style={{ flex: 1 }} contentContainerStyle={{ gap: 16, padding: 16 }}>
      {title ? <BodyNormal style={{ textAlign: 'center' }}>{title}</BodyNormal> : null}
      <View role="radiogroup" aria-label={title} style={{ gap: 16 }}>
        {values.map((value) => (
          <BlankStepThemeSelectorItem
            key={value.id}
            attributeId={attributeId}
            selectedValueId={attribute.selectedValueId}
            attributeValue={value}
          />
        ))}
      </View>
    </ScrollView>
  );
});
