/*
 * Stacks its children, centred, inside a dashed border as wide as the parent, with colours and
 * distances from the theme, so the debug sections look alike without styling their own frames.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** The frame of a section. */
export function DashedBox({ children }: { children: ReactNode }) {
  const { color, radius, spacing } = useTheme();
  return (
    <View
      style={{
        alignSelf: 'stretch',
        alignItems: 'center',
        gap: spacing[8],
        padding: spacing[12],
        borderWidth: 1,
        borderStyle: 'dashed',
        borderColor: color.gray[400],
        borderRadius: radius[2],
      }}
    >
      {children}
    </View>
  );
}
