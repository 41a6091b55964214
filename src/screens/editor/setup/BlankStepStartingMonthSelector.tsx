/*
 * Shows the chosen starting month in a read-only field that, when pressed, opens the list of
 * months on another route. The month is read from the editor store at each drawing, so a choice
 * made over there appears here without being handed back. Which attribute is meant and how many
 * months to offer travel as route parameters.
 */
import { observer } from 'mobx-react-lite';
import { useId } from 'react';
import { View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import type { TemplatedStepComponent } from '@/editor/project/TemplatedStepComponent';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { BodyNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { readStepProps } from './readStepProps';
import { useMissingValue } from './useMissingValue';

interface BlankStepStartingMonthSelectorProps {
  /** Of the step. The list of months bears it too. */
  headerTitle: string;
  templatedComponent: TemplatedStepComponent;
}

/** The month with which a calendar begins. */
export const BlankStepStartingMonthSelector = observer(function BlankStepStartingMonthSelector({
  headerTitle,
  templatedComponent: { attributeId, props },
}: BlankStepStartingMonthSelectorProps) {
  const { attributes, createNewProjectLoadingState } = useStores().editorStore;
  const monthId = useId();
  const month = attributes.findSelectedAttributeValue(attributeId);
  // The find call serves the drawing, as it may come back empty; the get call is made for its
  // failure, once the drawing is done. The hook has to stand before the early return, since React
  // needs the same hooks in the same order at each drawing.
  useMissingValue(!month, () => attributes.getSelectedAttributeValue(attributeId));
  if (!month) return null;

  const { title, showOnlyNearestXValues } = readStepProps(props);
  // Route parameters are text, so the number is sent as a string: 3 becomes "3". A step that gives
  // no number sends "0", and the list then holds the centre month alone.
  const openMonths = () =>
    router.push({
      pathname: '/editor/month-selector',
      params: { headerTitle, attributeId, numberOfNearestMonthsToShow: String(showOnlyNearestXValues) },
    });
  return (
    <View style={{ gap: 16, padding: 16 }}>
      {title ? <BodyNormal>{title}</BodyNormal> : null}
      <Touchable
        testID="startingMonthSelector"
        accessibilityLabel={t('blankStep:startingMonthSelectorDropdown.placeholder')}
        // The label hides what is written inside. Phones read the hint, browsers the text itself.
        accessibilityHint={month.displayName}
        aria-describedby={monthId}
        disabled={createNewProjectLoadingState === LoadingState.LOADING}
        onPress={openMonths}
      >
        <View aria-hidden style={{ pointerEvents: 'none' }}>
          <TextInput
            id={monthId}
            value={month.displayName}
            accessibilityLabel={month.displayName}
            placeholder={t('blankStep:startingMonthSelectorDropdown.placeholder')}
            readOnly
            focusable={false}
            hideCheckMark
            rightIcon="icon_chevron_down"
          />
        </View>
      </Touchable>
    </View>
  );
});
