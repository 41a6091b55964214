import { LinearGradient } from 'expo-linear-gradient';
import type { ReactElement, Ref } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  Text,
  View,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { haptics } from '@/platform/haptics';
import type { ImpactStrength } from '@/platform/haptics/types';
import type { ImageName } from '../icons/pictures';
import type { ButtonBox, ButtonType } from '../theme/AppTheme';
import { useTheme } from '../theme/ThemeProvider';
import { CustomImage } from './CustomImage';

type ButtonIcon = ReactElement | ImageName;

interface ButtonOwnProps extends Omit<PressableProps, 'style' | 'children' | 'onPress' | 'disabled'> {
  type?: ButtonType;
  size?: 'big' | 'small';
  disabled?: boolean;
  onPress?: (event: GestureResponderEvent) => void;
  disableHaptic?: boolean;
  hapticType?: ImpactStrength;
  /** "loading" shows the spinner and ignores presses. */
  loadingState?: LoadingState;
  numberOfLines?: number;
  leftIcon?: ButtonIcon;
  rightIcon?: ButtonIcon;
  textStyle?: StyleProp<TextStyle>;
  innerBoxStyle?: StyleProp<ViewStyle>;
  /** A background colour in it takes the place of the theme's gradient. */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** A button without a title needs words for screen readers. */
export type ButtonProps = ButtonOwnProps & ({ title: string } | { title?: undefined; accessibilityLabel: string });

/** The gap belongs to the inner row and the gradient to a layer of its own. */
const bodyStyle = ({ gap: _gap, backgroundGradientColors: _colors, ...style }: ButtonBox): ViewStyle => style;

export function Button({
  type = 'primary',
  size = 'big',
  disabled = false,
  onPress,
  disableHaptic = false,
  hapticType = 'light',
  loadingState = LoadingState.DONE,
  numberOfLines = 1,
  title,
  leftIcon,
  rightIcon,
  textStyle,
  innerBoxStyle,
  style,
  ...rest
}: ButtonProps) {
  const theme = useTheme().button[type];
  const isSmall = size === 'small';
  const isLoading = loadingState === LoadingState.LOADING;
  const hasOwnBackground = 'backgroundColor' in (StyleSheet.flatten(style) ?? {});
  const gradient =
    (disabled ? theme.disabled.box.backgroundGradientColors : undefined) ?? theme.box.backgroundGradientColors;
  const contentColor = (disabled ? theme.disabled.text.color : undefined) ?? theme.text.color;

  const press = (event: GestureResponderEvent) => {
    if (!onPress || isLoading) return;
    if (!disableHaptic) haptics.impact(hapticType);
    onPress(event);
  };
  const body: StyleProp<ViewStyle> = [
    // Keeps title and icons together in a body that is stretched and has no alignment of its own.
    { overflow: 'hidden', alignItems: 'center' },
    bodyStyle(theme.box),
    isSmall && bodyStyle(theme.small.box),
    disabled && bodyStyle(theme.disabled.box),
    numberOfLines > 1 && { paddingVertical: 0, paddingHorizontal: 4 },
    style,
  ];
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    gap: isSmall ? theme.small.box.gap : theme.box.gap,
    maxWidth: '100%',
    opacity: isLoading ? 0 : 1,
  };
  const titleStyle: StyleProp<TextStyle> = [
    theme.text,
    isSmall && theme.small.text,
    disabled && theme.disabled.text,
    { includeFontPadding: false, flexShrink: 1 },
    textStyle,
  ];
  const icon = (source: ButtonIcon | undefined) =>
    typeof source === 'string' ? (
      <CustomImage
        source={source}
        testID={source}
        style={{ width: theme.icon?.size ?? 24, height: theme.icon?.size ?? 24, tintColor: contentColor }}
      />
    ) : (
      source
    );

  return (
    <Pressable
      role="button"
      // Without words of its own the body leaves its title to screen readers.
      accessible={rest.accessibilityLabel !== undefined}
      aria-busy={isLoading}
      hitSlop={isSmall ? { top: 5, bottom: 5 } : undefined}
      disabled={disabled}
      onPress={press}
      style={({ pressed }) => [body, pressed && { opacity: 0.7 }]}
      {...rest}
    >
      {gradient && !hasOwnBackground ? (
        <LinearGradient testID="LinearGradient" colors={gradient} style={StyleSheet.absoluteFill} />
      ) : null}
      <View style={[row, innerBoxStyle]}>
        {icon(leftIcon)}
        {title ? (
          <Text allowFontScaling={false} numberOfLines={numberOfLines} style={titleStyle}>
            {title}
          </Text>
        ) : null}
        {icon(rightIcon)}
      </View>
      {isLoading ? (
        <View style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center' }]}>
          <ActivityIndicator
            size="small"
            color={StyleSheet.flatten(textStyle)?.color ?? contentColor}
            accessibilityHint="loader"
          />
        </View>
      ) : null}
    </Pressable>
  );
}
