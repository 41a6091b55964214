/*
 * Draws a box whose state belongs to the caller: a press hands the opposite of `checked` to
 * `onChange`, and the tick changes only when the caller passes the new value back. The looks come
 * from the theme's checkbox records.
 */
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Icon } from '@/ui/components/pictures/Icon';
import { Touchable, type TouchableProps } from '@/ui/components/touch/Touchable';

/**
 * A caller can't pass its own `onPress`, which would replace the toggle, since the remaining props
 * are spread after it.
 */
interface CheckboxProps extends Omit<TouchableProps, 'onPress' | 'children' | 'disabled'> {
  checked?: boolean;
  /** Receives the new state. */
  onChange: (checked: boolean) => void;
  disabled?: boolean;
}

export function Checkbox({ checked = false, onChange, disabled = false, style, ...props }: CheckboxProps) {
  const { checkbox } = useTheme();
  // While enabled this spreads `false`, which adds nothing; while disabled the second record wins
  // wherever both set a key.
  const icon = { ...checkbox.icon, ...(disabled && checkbox.disabledIcon) };
  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      hitSlop={10}
      disabled={disabled}
      onPress={() => onChange(!checked)}
      {...props}
      style={[
        checkbox.box,
        checked ? checkbox.activeBox : checkbox.inactiveBox,
        disabled && checkbox.disabledBox,
        style,
      ]}
    >
      {checked ? <Icon name="check-bold" {...icon} /> : null}
    </Touchable>
  );
}
