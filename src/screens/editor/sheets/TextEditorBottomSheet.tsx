import { View } from 'react-native';
import type { Text } from '@/editor/presentation/Text';
import { TextEditorItem } from './TextEditorItem';

/** In points: a sheet of texts that is higher than this scrolls, so that the page behind it stays in sight. */
export const maxTextSheetHeight = 250;

/** A field for each text. The page shows every key at once. */
export const TextEditorBottomSheet = ({ texts }: { texts: readonly Text[] }) => (
  <View style={{ gap: 12, paddingHorizontal: 16 }}>
    {texts.map((text) => (
      <TextEditorItem key={text.id} text={text} />
    ))}
  </View>
);
