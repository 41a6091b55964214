import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export interface CoverableProps {
  isCovered: boolean;
  /** Without one, the content lies there as if nothing were around it. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const fillingStyle: ViewStyle = { flex: 1 };

/**
 * Screen readers pass over the content while another layer covers it. Phones can hide only a view with a place of its
 * own, so content without a style has to fill its parent.
 */
export const Coverable = ({ isCovered, style = fillingStyle, children }: CoverableProps) => (
  // Made and taken away in between, the view would move screens that are at work.
  <View aria-hidden={isCovered} collapsable={false} style={style}>
    {children}
  </View>
);
