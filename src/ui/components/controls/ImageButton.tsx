/*
 * Wraps a picture in a pressable square half as large again as the picture, with a ripple on
 * Android and a dimmed look while pressed. A press gives the optional haptic tick first and then
 * calls the caller's action. Remaining props, among them the required label, go to the pressable.
 */
import { Pressable, type ColorValue, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { haptics } from '@/platform/haptics';
import type { ImageName } from '@/ui/icons/pictures';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { TouchArea } from '@/ui/components/touch/TouchArea';
import { useFingertipSlop } from '@/ui/components/touch/useFingertipSlop';

/**
 * The omitted props are those the button sets itself; as the rest is spread last, they would
 * otherwise replace its own.
 */
interface ImageButtonProps extends Omit<PressableProps, 'style' | 'children' | 'hitSlop' | 'disabled' | 'onPress'> {
  source: ImageName;
  accessibilityLabel: string;
  onPress?: () => void;
  tintColor?: ColorValue;
  /** Of the picture, in points. */
  size?: number;
  isHaptic?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A picture to press, for headers and toolbars. */
export function ImageButton({
  source,
  onPress,
  tintColor,
  size = 24,
  isHaptic = false,
  disabled = false,
  style,
  ...props
}: ImageButtonProps) {
  const press = () => {
    if (isHaptic) haptics.impact('light');
    onPress?.();
  };
  // A picture of 24 gets a square of 36. The ripple's radius is the full `size`, so its circle is
  // 48 wide and reaches beyond the square.
  const side = 1.5 * size;
  return (
    <Pressable
      role="button"
      {...useFingertipSlop()}
      disabled={disabled}
      android_ripple={{ color: 'rgba(128, 128, 128, 0.3)', radius: size, borderless: true, foreground: false }}
      onPress={press}
      style={({ pressed }) => [
        { width: side, height: side, alignItems: 'center', justifyContent: 'center' },
        pressed && { opacity: 0.7 },
        style,
      ]}
      {...props}
    >
      <TouchArea />
      <CustomImage
        source={source}
        contentFit="contain"
        tintColor={tintColor as string | undefined}
        style={{ width: size, height: size, opacity: disabled ? 0.5 : 1 }}
      />
    </Pressable>
  );
}
