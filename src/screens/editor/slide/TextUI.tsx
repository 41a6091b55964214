/*
 * Draws one text of a slide and opens it for writing when it is pressed. The string is derived
 * from the text or its prompt, and serves both as the visible words and as the accessibility
 * label. As a MobX observer the component draws anew when the observable state it reads changes.
 */
import { observer } from 'mobx-react-lite';
import type { Text } from '@/editor/presentation/Text';
import { t } from '@/i18n/t';
import { getTextFrameStyle } from '@/screens/editor/geometry/componentFrame';
import { useStores } from '@/stores/useStores';
import { BottomSheetRegisteredModals } from './BottomSheetRegisteredModals';
import { PressBox } from './PressBox';
import { PrintText } from './PrintText';
import { useFontStyle } from './useFontStyle';

interface TextUIProps {
  text: Text;
  /** Points on the screen for a pixel of the print. */
  scale: number;
  editable: boolean;
  zIndex: number;
}

/** What the lab prints; where nothing is written yet, an invitation to write. */
function getShownText(text: Text, editable: boolean): string {
  // An empty prompt falls through to the translated default as well, hence || and not ??. A text
  // that is not editable gets no invitation at all.
  const prompt = editable ? text.prompt || t('editor:textDefaultPrompt.text') : '';
  const { textWithoutEmoji } = text.removeAllEmoji(text.value || prompt);
  // Without a maximum length, or with 0, nothing is cut.
  return text.maxLength ? text.trimText(textWithoutEmoji, text.maxLength) : textWithoutEmoji;
}

export const TextUI = observer(function TextUI({ text, scale, editable, zIndex }: TextUIProps) {
  const { editorStore } = useStores();
  const style = useFontStyle(text, scale);
  const shownText = getShownText(text, editable);
  // The sheet is looked up at the press, so one registered after the last render is still found.
  // With neither registered, the press does nothing.
  const openEditor = () => {
    const { SLIDE_TEXT_EDITOR, TEXT_EDITOR } = BottomSheetRegisteredModals;
    const sheet =
      editorStore.getBottomSheetRefByName(SLIDE_TEXT_EDITOR) ?? editorStore.getBottomSheetRefByName(TEXT_EDITOR);
    sheet?.presentWithData([text]);
  };
  return (
    <PressBox
      accessibilityLabel={shownText}
      onPress={text.isEditable ? openEditor : undefined}
      style={{ ...getTextFrameStyle(text), zIndex }}
    >
      <PrintText style={style}>{shownText}</PrintText>
    </PressBox>
  );
});
