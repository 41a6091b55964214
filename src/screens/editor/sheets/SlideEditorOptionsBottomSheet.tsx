/*
 * Shows up to two options, while the caller decides which are available and what they do. An
 * option that isn't available becomes null, which SheetOptions drops before it places its
 * dividers, so one option alone has no line beside it.
 */
import { t } from '@/i18n/t';
import { SheetOption, SheetOptions } from './SheetOptions';

interface SlideEditorOptionsBottomSheetProps {
  openTextEditor: () => void;
  openLayoutPicker: () => void;
  isTextEditorAvailable: boolean;
  isLayoutPickerAvailable: boolean;
}

export const SlideEditorOptionsBottomSheet = ({
  openTextEditor,
  openLayoutPicker,
  isTextEditorAvailable,
  isLayoutPickerAvailable,
}: SlideEditorOptionsBottomSheetProps) => (
  <SheetOptions>
    {isTextEditorAvailable ? (
      <SheetOption
        icon="icon_text"
        label={t('slideEditor:slideOptionsBottomSheetButtonOpenTextEditor.title')}
        onPress={openTextEditor}
      />
    ) : null}
    {isLayoutPickerAvailable ? (
      <SheetOption
        icon="icon_layout"
        label={t('slideEditor:slideOptionsBottomSheetButtonOpenLayoutPicker.title')}
        onPress={openLayoutPicker}
      />
    ) : null}
  </SheetOptions>
);
