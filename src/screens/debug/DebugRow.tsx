import type { ReactNode } from 'react';
import { View } from 'react-native';

/** As wide as the section, with its two parts at the ends. */
export const DebugRow = ({ children }: { children: ReactNode }) => (
  <View
    style={{
      alignSelf: 'stretch',
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
    }}
  >
    {children}
  </View>
);
