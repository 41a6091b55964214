/*
 * Shows a count between a minus and a plus button and leaves the number to the caller, who must
 * pass the new one back after each step. Both buttons share one component, which turns a tap into
 * one step and, if asked, a long press into repeated ones. At one or below the minus button is
 * disabled; that ends its repeat and passes the keyboard focus to plus.
 */
import { useLayoutEffect, useRef } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Icon } from '@/ui/components/pictures/Icon';
import { Touchable, type TouchableProps } from '@/ui/components/touch/Touchable';
import { H2 } from '@/ui/components/text/Typography';
import { useHeldRepeat } from './useHeldRepeat';

interface CounterProps {
  /** A text stands in for a number where the counted things differ. */
  count?: number | string;
  onPlusPress?: () => void;
  onMinusPress?: () => void;
  /** A held button repeats its action, faster and faster. */
  enableRecursiveTouch?: boolean;
  plusAccessibilityLabel: string;
  minusAccessibilityLabel: string;
  buttonsStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function Counter({
  count,
  onPlusPress,
  onMinusPress,
  enableRecursiveTouch = false,
  plusAccessibilityLabel,
  minusAccessibilityLabel,
  buttonsStyle,
  textStyle,
}: CounterProps) {
  const { spacing, color, radius } = useTheme();
  const button = { repeats: enableRecursiveTouch, style: buttonsStyle };
  // Only numbers have a lower end: 1 and 0 disable the minus button, while a text or a missing
  // count leaves it enabled.
  const isLeast = typeof count === 'number' && count <= 1;
  // The plus button is never disabled, so it can take the focus at any count.
  const plus = useRef<View>(null);
  // A ref, since nothing drawn depends on it and a change needs no new render.
  const isMinusFocused = useRef(false);
  // A disabled button loses the focus, and the keyboard would start again at the top of the page.
  useLayoutEffect(() => {
    // The effect also runs on mount and when the count rises above one again. Without focus on
    // minus, as after a tap elsewhere, the focus must not be pulled to plus.
    if (!isLeast || !isMinusFocused.current) return;
    // Browsers don't report that a disabled button was left.
    isMinusFocused.current = false;
    plus.current?.focus();
  }, [isLeast]);
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'flex-start',
        padding: spacing[8],
        borderWidth: 1.5,
        borderColor: color.gray[200],
        borderRadius: radius[2],
      }}
    >
      <StepButton
        {...button}
        icon="remove"
        label={minusAccessibilityLabel}
        disabled={isLeast}
        onStep={onMinusPress}
        onFocus={() => (isMinusFocused.current = true)}
        onBlur={() => (isMinusFocused.current = false)}
      />
      <H2
        numberOfLines={1}
        adjustsFontSizeToFit
        aria-live="polite"
        style={[{ minWidth: 32, textAlign: 'center', marginHorizontal: 4 }, textStyle]}
      >
        {count}
      </H2>
      <StepButton
        {...button}
        ref={plus}
        icon="add"
        label={plusAccessibilityLabel}
        disabled={false}
        onStep={onPlusPress}
      />
    </View>
  );
}

interface StepButtonProps extends Pick<TouchableProps, 'ref' | 'onFocus' | 'onBlur'> {
  icon: 'add' | 'remove';
  label: string;
  disabled: boolean;
  repeats: boolean;
  /**
   * When undefined, the button stays enabled but a press does nothing.
   */
  onStep: (() => void) | undefined;
  style: StyleProp<ViewStyle>;
}

/**
 * A tap goes through `onPress` and makes one step. A long press goes through `onLongPress`
 * instead, where `start` makes the first step at once and schedules the others.
 */
function StepButton({ icon, label, disabled, repeats, onStep, style, ...props }: StepButtonProps) {
  // Disabling counts as an end of the repeat. Held from 3, the counter steps to 2 and 1; then
  // `disabled` turns this flag false and the hook clears the timer already set for the next step.
  const { start, stop } = useHeldRepeat(onStep, repeats && !disabled);
  return (
    <Touchable
      {...props}
      accessibilityLabel={label}
      hitSlop={30}
      disabled={disabled}
      onPress={onStep && (() => onStep())}
      // Set even where nothing repeats: a long press is no tap.
      onLongPress={() => repeats && start()}
      onPressOut={stop}
      style={[{ width: 24, height: 24, margin: 1, opacity: disabled ? 0.4 : 1 }, style]}
    >
      <Icon name={icon} />
    </Touchable>
  );
}
