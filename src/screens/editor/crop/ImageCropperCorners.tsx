import { View } from 'react-native';
import { DimensionSize } from '@/editor/util/DimensionSize';

const width = DimensionSize.CROPPER_BORDER_WIDTH;
/** Over the frame's transparent border, so that the marks end with its outer edge. */
const outside = -width / 2;

const corners = {
  'Top-Left': { top: outside, left: outside, borderTopWidth: width, borderLeftWidth: width },
  'Top-Right': { top: outside, right: outside, borderTopWidth: width, borderRightWidth: width },
  'Bottom-Right': { bottom: outside, right: outside, borderBottomWidth: width, borderRightWidth: width },
  'Bottom-Left': { bottom: outside, left: outside, borderBottomWidth: width, borderLeftWidth: width },
} as const;

/** The marks by which the crop is made smaller or larger. */
export const ImageCropperCorners = () =>
  Object.entries(corners).map(([name, style]) => (
    <View
      key={name}
      testID={name}
      style={[{ position: 'absolute', width: 30, height: 30, borderColor: '#FFFFFF' }, style]}
    />
  ));
