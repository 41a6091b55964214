import { useState } from 'react';
import { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useSelectionProgress } from './useSelectionProgress';

type SelectionStyle = 'backgroundColor' | 'borderColor' | 'boxShadow';

/** The look of a card that can be selected, moving between its two states. */
export function useAnimatedSelectionStyle(isSelected: boolean, excludeStyles: readonly SelectionStyle[] = []) {
  const { check, gray } = useTheme().color;
  const progress = useSelectionProgress(isSelected);
  // Kept from the first render: callers write the list inline, and a new one each time would rebuild the style.
  const [look] = useState({
    ground: !excludeStyles.includes('backgroundColor') && (['white', check[100]] as const),
    border: !excludeStyles.includes('borderColor') && ([gray[200], check[300]] as const),
    shadow: !excludeStyles.includes('boxShadow'),
  });

  return useAnimatedStyle(() => {
    const selected = progress.get();
    const opacity = Math.round(Math.min(Math.max(selected * 0.08, 0), 0.08) * 100) / 100;
    return {
      backgroundColor: look.ground ? interpolateColor(selected, [0, 1], look.ground) : 'transparent',
      borderColor: look.border ? interpolateColor(selected, [0, 1], look.border) : 'transparent',
      // Browsers take no undefined shadow.
      ...(look.shadow && { boxShadow: `0px 3px 4px rgba(0, 0, 0, ${opacity})` }),
    };
  });
}
