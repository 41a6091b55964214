/*
 * Lays out the top row of a sheet: a centred title of one line between an empty box and the close
 * button.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { Touchable } from '@/ui/components/touch/Touchable';
import { H1 } from '@/ui/components/text/Typography';

interface BottomSheetHeaderProps {
  title: string;
  /** The close action. */
  onPress: () => void;
  /**
   * Reaches the button itself; `DataBottomSheet` hands the same ref to `useSheetKeys`. The title
   * gets the room that the two ends leave, and a longer one is cut off.
   */
  closeRef?: Ref<View>;
}

export const BottomSheetHeader = ({ title, onPress, closeRef }: BottomSheetHeaderProps) => (
  <View
    style={{
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: 16,
      paddingBottom: 20,
    }}
  >
    {/* Balances the close icon, so that the title stands in the middle. */}
    <View style={{ width: 24, height: 24 }} />
    <H1 role="heading" numberOfLines={1} style={{ flex: 1, textAlign: 'center', includeFontPadding: false }}>
      {title}
    </H1>
    <Touchable ref={closeRef} accessibilityLabel="close" hitSlop={10} onPress={onPress}>
      <GrayIcon source="icon_close" size={24} />
    </Touchable>
  </View>
);
