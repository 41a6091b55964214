/*
 * Draws the content of the prints' sheet from the selection in the store: a row that selects all,
 * a row that counts and unselects, and the options for what is selected. Presses only call the
 * store, and the rows then follow from the changed selection.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { Check } from '@/ui/components/controls/Check';
import { BodyBold, BodyNormal } from '@/ui/components/text/Typography';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { SelectedPrintsOptions } from './SelectedPrintsOptions';

const row = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  minHeight: 32,
  marginHorizontal: 16,
} as const;

/** Which prints are selected, and what can be done with them. */
export const PrintsSettingsBottomSheet = observer(function PrintsSettingsBottomSheet() {
  const { slideSelection } = useStores().editorStore;
  const { text } = useTheme();
  const { areAllSelected } = slideSelection;
  const count = slideSelection.selectedSlides.size;
  const selectAll = t('editor:printsEditionBottomSheetSelectAll.text');
  // With one print selected, the row with the count is left out. With none it stays, shows 0 and
  // has its button disabled, while the options go. With three, both are drawn.
  return (
    <View style={{ gap: 8, paddingBottom: 16 }}>
      <Touchable
        role="checkbox"
        aria-checked={areAllSelected}
        accessibilityLabel={selectAll}
        onPress={() => {
          // Going from one selected print to several brings in the row with the count, which moves
          // what lies below. Pressed when all are selected, this calls `selectAll` again; taking
          // back is left to the link button.
          slideSelection.selectAll();
          // The button that takes it back slides under the finger.
          pauseTouch();
        }}
        style={row}
      >
        <BodyNormal>{selectAll}</BodyNormal>
        <Check selected={areAllSelected} />
      </Touchable>
      {count === 1 ? null : (
        <View style={row}>
          <BodyNormal>
            {t('editor:printsEditionBottomSheetSelectedCount.text')} <BodyBold>{count}</BodyBold>
          </BodyNormal>
          <Button
            type="link"
            title={t('editor:printsEditionBottomSheetButtonUnselectAll.text')}
            disabled={count === 0}
            onPress={() => slideSelection.unselectAll()}
            textStyle={{ fontSize: text.bodyBold.fontSize }}
            style={{ width: 'auto' }}
          />
        </View>
      )}
      {count > 0 ? <SelectedPrintsOptions /> : null}
    </View>
  );
});
