import { View, type ViewStyle } from 'react-native';
import { fingertip } from './fingertip';

const style: ViewStyle = {
  position: 'absolute',
  top: '50%',
  left: '50%',
  width: '100%',
  height: '100%',
  minWidth: fingertip,
  minHeight: fingertip,
  transform: 'translate(-50%, -50%)',
};

/** The browser knows no `hitSlop`: this invisible child reaches beyond a small parent and catches its presses. */
export const TouchArea = () => <View style={style} />;
