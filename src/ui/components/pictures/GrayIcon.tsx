import type { ImageStyle, StyleProp } from 'react-native';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CustomImage } from './CustomImage';

interface GrayIconProps {
  source: ImageName;
  /** In points. */
  size: number;
  /** A `tintColor` in it takes the place of the gray. */
  style?: StyleProp<ImageStyle>;
}

export const GrayIcon = ({ source, size, style }: GrayIconProps) => (
  <CustomImage
    source={source}
    contentFit="contain"
    style={[{ width: size, height: size, tintColor: useTheme().color.gray[500] }, style]}
  />
);
