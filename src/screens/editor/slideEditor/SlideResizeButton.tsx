/*
 * Its icon shows what the next press leads to: full screen at first, actual size once enlarged.
 * The flag is its own and starts as false, matching the scale of 1 that the calendar begins with.
 */
import { useState } from 'react';
import { SlideButton } from '@/screens/editor/cards/SlideButton';
import { Icon } from '@/ui/components/pictures/Icon';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { placedInRow } from './FloatingButtons';

export function SlideResizeButton({ onPress }: { onPress: () => void }) {
  const [isEnlarged, setIsEnlarged] = useState(false);
  const { gray } = useTheme().color;
  return (
    <SlideButton
      side="right"
      icon={() => <Icon name={isEnlarged ? 'icon_actual_size' : 'icon_full_screen'} size={20} color={gray[500]} />}
      onPress={() => {
        setIsEnlarged(!isEnlarged);
        onPress();
      }}
      style={placedInRow}
    />
  );
}
