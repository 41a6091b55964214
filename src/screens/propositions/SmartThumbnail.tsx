import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { SmartThumbnailImage, type SmartThumbnailProps } from './SmartThumbnailImage';

interface SmartThumbnailOwnProps {
  smartThumbnailProps: SmartThumbnailProps;
  /** Of photos on the device; the first goes into the first slot. */
  photoIds: readonly string[];
  /** Of the frame. */
  style?: StyleProp<ViewStyle>;
  /** Without a frame. */
  simple?: boolean;
  /** The side of the square in which it is drawn, in points. */
  boxSize?: number;
}

const padding = 8;

/** What a proposed product looks like with the customer's own photos, before it exists. */
export const SmartThumbnail = observer(function SmartThumbnail({
  smartThumbnailProps,
  photoIds,
  style,
  simple = false,
  boxSize = 112,
}: SmartThumbnailOwnProps) {
  const { color, radius } = useTheme();
  if (simple) return <SmartThumbnailImage {...smartThumbnailProps} photoIds={photoIds} availableSpace={boxSize} />;
  return (
    <View
      style={[
        {
          width: boxSize,
          height: boxSize,
          padding,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 1.5,
          borderColor: color.gray[200],
          borderRadius: radius[2],
          backgroundColor: color.white,
        },
        style,
      ]}
    >
      <SmartThumbnailImage {...smartThumbnailProps} photoIds={photoIds} availableSpace={boxSize - 2 * padding} />
    </View>
  );
});
