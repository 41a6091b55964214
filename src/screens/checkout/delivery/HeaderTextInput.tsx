import { useEffect, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Bare, in place of a header's title. It opens the keyboard by itself. */
export function HeaderTextInput(props: TextInputProps) {
  const { color, input } = useTheme();
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const focusable: { focus(options?: FocusOptions): void } | null = field.current;
    // Browsers would scroll to a screen that still slides in.
    focusable?.focus({ preventScroll: true });
  }, []);
  return (
    <TextInput
      ref={field}
      accessibilityLabel={props.placeholder}
      placeholderTextColor={color.gray[400]}
      {...props}
      style={[input.text, { flex: 1, minWidth: 0, height: input.box.height }, props.style]}
    />
  );
}
