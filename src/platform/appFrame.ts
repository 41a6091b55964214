import { Dimensions, StatusBar } from 'react-native';

/** The room that the app has on the screen; in a browser that is the frame it is shown in. In points. */
export const getFrameSize = (): { width: number; height: number } => {
  const { width, height } = Dimensions.get('window');
  return { width, height };
};

/** In points; not every system tells it. */
export const getStatusBarHeight = (): number | undefined => StatusBar.currentHeight;
