import Slider from '@react-native-community/slider';
import { useTheme } from '@/ui/theme/ThemeProvider';

export interface CountSliderProps {
  accessibilityLabel: string;
  min: number;
  max: number;
  value: number;
  /** While the thumb moves. */
  onMove: (value: number) => void;
  onRelease: (value: number) => void;
}

/** Whole numbers only. */
export function CountSlider({ accessibilityLabel, min, max, value, onMove, onRelease }: CountSliderProps) {
  const { brand, gray } = useTheme().color;
  return (
    <Slider
      accessibilityLabel={accessibilityLabel}
      minimumValue={min}
      maximumValue={max}
      step={1}
      value={value}
      onValueChange={onMove}
      onSlidingComplete={onRelease}
      minimumTrackTintColor={brand[200]}
      maximumTrackTintColor={gray[200]}
      thumbTintColor={brand[200]}
      style={{ flex: 1, height: 20 }}
    />
  );
}
