import type { ViewStyle } from 'react-native';
import { SlideLayerDepth } from '@/editor/kinds/SlideLayerDepth';

const presentationPageButtonWithShadowStyle: ViewStyle = {
  position: 'absolute',
  top: 8,
  width: 32,
  height: 32,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 32,
  boxShadow: '0px 3px 4px rgba(0, 0, 0, 0.08)',
  zIndex: SlideLayerDepth.PRESENTATION_PAGE_BUTTON,
};

export const StylesUtil = {
  /** Of the round buttons and counters that float over a slide. */
  presentationPageButtonWithShadowStyle,
};
