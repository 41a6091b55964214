import { Children, Fragment, type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** What can be done, side by side with thin lines between. Whatever isn't on offer is left out by the caller. */
export const SheetOptions = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', justifyContent: 'center', paddingHorizontal: 8 }}>
    {Children.toArray(children).map((option, index) => (
      <Fragment key={index}>
        {index > 0 ? <Divider /> : null}
        {option}
      </Fragment>
    ))}
  </View>
);

const Divider = () => <View style={{ width: 1, marginVertical: 8, backgroundColor: useTheme().color.gray[200] }} />;

const optionStyle = {
  // Not in short: phones take no other basis beside "flex".
  flexGrow: 1,
  flexShrink: 1,
  flexBasis: 0,
  alignItems: 'center',
  gap: 8,
  paddingVertical: 12,
  paddingHorizontal: 2,
} as const;

interface SheetOptionProps {
  icon: ImageName;
  label: string;
  onPress: () => void;
  /** All options are equally wide unless it says otherwise. */
  style?: ViewStyle;
}

export const SheetOption = ({ icon, label, onPress, style }: SheetOptionProps) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={[optionStyle, style]}>
    <GrayIcon source={icon} size={24} />
    <CaptionNormal numberOfLines={2} style={{ textAlign: 'center' }}>
      {label}
    </CaptionNormal>
  </Touchable>
);
