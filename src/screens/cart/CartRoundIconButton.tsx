/*
 * Draws a small round gray button around an icon, with a touch area larger than the circle.
 */
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { Touchable } from '@/ui/components/touch/Touchable';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface CartRoundIconButtonProps {
  onPress: () => void;
  icon: ImageName;
  /** "icon" is drawn larger. */
  type?: 'icon' | 'image';
  /**
   * The button shows no text, so this is what a screen reader says; it should name the thing acted
   * on where several buttons look alike.
   */
  accessibilityLabel: string;
}

export function CartRoundIconButton({ onPress, icon, type = 'image', accessibilityLabel }: CartRoundIconButtonProps) {
  const { gray } = useTheme().color;
  // A radius of 16 is half of 32, which makes the square a circle. The hit slop of 10 on each side
  // widens the touch area to 52.
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      hitSlop={10}
      onPress={onPress}
      style={{
        width: 32,
        height: 32,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 16,
        borderWidth: 1,
        borderColor: gray[200],
        backgroundColor: gray[100],
      }}
    >
      <GrayIcon source={icon} size={type === 'icon' ? 26 : 16} />
    </Touchable>
  );
}
