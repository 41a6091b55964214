import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Text } from '@/editor/presentation/Text';
import { t } from '@/i18n/t';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { CaptionNormal } from '@/ui/components/text/Typography';

export const TextEditorItem = observer(function TextEditorItem({ text }: { text: Text }) {
  const { value, maxLength } = text;
  return (
    <View style={{ gap: 4 }}>
      <TextInput
        useBottomSheetTextInput
        value={value}
        placeholder={text.prompt || t('editor:editionBottomSheetTextEditorInput.placeholder')}
        maxLength={maxLength}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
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
