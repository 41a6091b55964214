import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import type { Text } from '@/editor/presentation/Text';
import { t } from '@/i18n/t';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

export const TextEditorItem = observer(function TextEditorItem({ text }: { text: Text }) {
  const { value, maxLength } = text;
  const { box } = useTheme().input;
  // Such texts come with designs or from elsewhere. A field of one line would join their words at the first key; one that
  // changed its kind while somebody writes would lose the focus.
  const [hasLines] = useState(() => value.includes('\n'));
  const height = hasLines ? 2 * box.height : box.height;
  return (
    <View style={{ gap: 4 }}>
      <TextInput
        useBottomSheetTextInput
        multiline={hasLines}
        scrollEnabled={hasLines}
        inputBoxStyle={{ height }}
        style={hasLines && { height: height - 0.4 * box.height, top: 0.2 * box.height, textAlignVertical: 'top' }}
        value={value}
        placeholder={text.prompt || t('editor:editionBottomSheetTextEditorInput.placeholder')}
        // Below the length of its text, a field refuses each change on iPhones, and Android cuts the text off.
        maxLength={maxLength && Math.max(maxLength, value.length)}
        returnKeyType={hasLines ? 'default' : 'done'}
        submitBehavior={hasLines ? 'newline' : 'blurAndSubmit'}
        clearButtonMode="always"
        // The lab's fonts have no emoji.
        onChangeText={(next) => text.applyText(text.removeAllEmoji(next).textWithoutEmoji)}
      />
      {maxLength ? (
        <CaptionNormal style={{ textAlign: 'right' }}>
          {t('editor:editionBottomSheetTextEditorInputMaxTextLength.text', { now: value.length, max: maxLength })}
        </CaptionNormal>
      ) : null}
    </View>
  );
});
