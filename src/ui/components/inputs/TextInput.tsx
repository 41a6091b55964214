import { useEffect, useId, useImperativeHandle, useRef, useState, type ReactElement, type Ref } from 'react';
import {
  Pressable,
  TextInput as NativeTextInput,
  View,
  type StyleProp,
  type TextInputProps as NativeTextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { cursorColor } from './cursorColor';
import { keepCaret } from './keepCaret';
import { stayAfterEnter } from './stayAfterEnter';
import { Icon } from '@/ui/components/pictures/Icon';
import { SheetTextInput } from '@/ui/components/sheets/SheetTextInput';
import { Touchable } from '@/ui/components/touch/Touchable';
import { CaptionNormal } from '@/ui/components/text/Typography';

export interface TextInputProps extends Omit<NativeTextInputProps, 'placeholder'> {
  /** Floats above the text once the field is focused or filled; also names the field to screen readers and tests. */
  placeholder?: string;
  showPasswordAccessibilityLabel?: string;
  hidePasswordAccessibilityLabel?: string;
  /** Turns on the red border, the marks and the line for `errorMessage`, whose height is always kept free. */
  withValidation?: boolean;
  errorMessage?: string;
  hideCheckMark?: boolean;
  rightIcon?: ReactElement | ImageName;
  /** For fields inside a bottom sheet: keeps the sheet above the keyboard. */
  useBottomSheetTextInput?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  inputBoxStyle?: StyleProp<ViewStyle>;
  ref?: Ref<NativeTextInput>;
}

export function TextInput({
  value,
  editable = true,
  onFocus,
  onBlur,
  placeholder,
  secureTextEntry,
  showPasswordAccessibilityLabel = '',
  hidePasswordAccessibilityLabel = '',
  withValidation,
  errorMessage,
  hideCheckMark = false,
  rightIcon,
  useBottomSheetTextInput = false,
  containerStyle,
  inputBoxStyle,
  style,
  ref,
  ...rest
}: TextInputProps) {
  const { color, input } = useTheme();
  const [focused, setFocused] = useState(false);
  const [masked, setMasked] = useState(secureTextEntry ?? false);
  const field = useRef<NativeTextInput>(null);
  const messageId = useId();
  useImperativeHandle(ref, () => field.current as NativeTextInput, []);

  const hasError = Boolean(withValidation && errorMessage);
  const hasCheck = Boolean(!hideCheckMark && withValidation && !hasError && value);
  const Field = (useBottomSheetTextInput ? SheetTextInput : NativeTextInput) as typeof NativeTextInput;
  const text: StyleProp<TextStyle> = [input.text, focused && input.focused.text, !editable && input.disabled.text];

  return (
    <View style={[{ alignSelf: 'stretch', gap: 4 }, containerStyle]}>
      <Pressable
        testID="inputBox"
        accessible={false}
        tabIndex={-1}
        onPress={() => field.current?.focus()}
        style={[
          { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', overflow: 'hidden' },
          input.box,
          !editable && input.disabled.box,
          focused && input.focused.box,
          hasError && { borderColor: color.error[300] },
          inputBoxStyle,
        ]}
      >
        <Field
          multiline={false}
          scrollEnabled={false}
          {...cursorColor(color.gray[500])}
          {...stayAfterEnter(rest.submitBehavior)}
          {...keepCaret}
          allowFontScaling={false}
          accessibilityLabel={placeholder}
          testID={placeholder}
          aria-invalid={hasError}
          aria-describedby={hasError ? messageId : undefined}
          {...rest}
          ref={field}
          value={value}
          editable={editable}
          secureTextEntry={masked}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={[
            // Makes room for the floated placeholder.
            { position: 'relative', top: 0.12 * input.box.height, flex: 1, minWidth: 0, height: input.box.height },
            text,
            { color: hasError ? color.error[300] : color.gray[500], paddingLeft: 0, paddingHorizontal: 0 },
            style,
          ]}
        />
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 'auto' }}>
          {hasError ? <Icon name="error-outline" color={color.error[300]} /> : null}
          {hasCheck ? <Icon name="check" color={color.check[400]} /> : null}
          {secureTextEntry ? (
            <Touchable
              accessibilityLabel={masked ? showPasswordAccessibilityLabel : hidePasswordAccessibilityLabel}
              hitSlop={10}
              onPress={() => setMasked(!masked)}
            >
              <Icon name={masked ? 'eye-outline' : 'eye-off-outline'} />
            </Touchable>
          ) : null}
          {typeof rightIcon === 'string' ? <Icon name={rightIcon} /> : rightIcon}
        </View>
      </Pressable>
      {withValidation ? (
        <CaptionNormal id={messageId} aria-live="polite" style={{ color: color.error[300], textAlign: 'right' }}>
          {errorMessage || ' '}
        </CaptionNormal>
      ) : null}
      <FloatingPlaceholder
        text={placeholder}
        filled={Boolean(value)}
        focused={focused}
        // Keeps a long one clear of the marks, 24 wide and 8 apart.
        marksWidth={[hasError, hasCheck, secureTextEntry, rightIcon].filter(Boolean).length * 32}
        style={[text, { color: hasError ? color.error[300] : color.gray[400] }]}
      />
    </View>
  );
}

interface FloatingPlaceholderProps {
  text: string | undefined;
  filled: boolean;
  focused: boolean;
  marksWidth: number;
  style: StyleProp<TextStyle>;
}

/** Twice the 10 by which it stands above the middle, whatever height the brand's face asks for. */
const lineHeight = 20;

function FloatingPlaceholder({ text, filled, focused, marksWidth, style }: FloatingPlaceholderProps) {
  const { box } = useTheme().input;
  const { height } = box;
  /** 0 rests in the middle of the box, 1 floats at its top. */
  const position = useSharedValue(filled ? 1 : 0);
  const wasFocused = useRef(focused);

  useEffect(() => {
    const focusChanged = wasFocused.current !== focused;
    wasFocused.current = focused;
    if (focusChanged) position.set(withTiming(focused || filled ? 1 : 0));
    // A value set by code moves the placeholder at once; while the field is focused it stays where it is.
    else if (!focused) position.set(filled ? 1 : 0);
  }, [focused, filled, position]);

  const moved = useAnimatedStyle(() => ({
    transform: [
      { scale: interpolate(position.get(), [0, 1], [1, 0.78], 'clamp') },
      { translateY: interpolate(position.get(), [0, 1], [height / 2 - 10, height * 0.2], 'clamp') },
    ],
  }));
  const left = typeof box.paddingLeft === 'number' ? box.paddingLeft : box.paddingHorizontal + box.borderWidth - 0.2;
  const right = box.paddingHorizontal + marksWidth;

  return (
    <Animated.View
      testID="PlaceholderBox"
      aria-hidden
      style={[
        { position: 'absolute', top: 0, left, right, height, transformOrigin: 'top left', pointerEvents: 'none' },
        moved,
      ]}
    >
      <Animated.Text allowFontScaling={false} numberOfLines={1} style={[style, { lineHeight }]}>
        {text}
      </Animated.Text>
    </Animated.View>
  );
}
