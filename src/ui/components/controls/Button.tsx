import { LinearGradient } from 'expo-linear-gradient';
import type { ReactElement, Ref } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  Text,
  View,
  type ColorValue,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { haptics } from '@/platform/haptics';
import type { ImpactStrength } from '@/platform/haptics/types';
import type { ImageName } from '@/ui/icons/pictures';
import type { ButtonType } from '@/ui/theme/AppTheme';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { buttonLook } from './buttonLook';
import { Icon } from '@/ui/components/pictures/Icon';
import { roleKeys } from '@/ui/components/touch/roleKeys';
import { TouchArea } from '@/ui/components/touch/TouchArea';

type IconSource = ReactElement | ImageName;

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
  leftIcon?: IconSource;
  rightIcon?: IconSource;
  textStyle?: StyleProp<TextStyle>;
  innerBoxStyle?: StyleProp<ViewStyle>;
  /** A background colour in it takes the place of the theme's gradient. */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** A button without a title needs words for screen readers. */
export type ButtonProps = ButtonOwnProps & ({ title: string } | { title?: undefined; accessibilityLabel: string });

const smallHitSlop = { top: 5, bottom: 5 };
/** A link is only as high as its text. */
const linkHitSlop = { top: 13, bottom: 13 };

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
  const isLink = type === 'link';
  const isLoading = loadingState === LoadingState.LOADING;
  const look = buttonLook(theme, { isLink, isSmall, isLoading, disabled, numberOfLines, style });
  const icon = { size: theme.icon?.size, color: look.contentColor };

  const press = (event: GestureResponderEvent) => {
    if (!onPress || isLoading) return;
    if (!disableHaptic) haptics.impact(hapticType);
    onPress(event);
  };

  return (
    <Pressable
      role="button"
      // Without words of its own the body leaves its title to screen readers.
      accessible={rest.accessibilityLabel !== undefined}
      aria-busy={isLoading}
      hitSlop={isLink ? linkHitSlop : isSmall ? smallHitSlop : undefined}
      disabled={disabled}
      onPress={press}
      {...roleKeys(rest.role)}
      // In browsers that force their colours on a page, its style sheet draws the box that the ground no longer shows.
      {...(!isLink && { dataSet: { boxed: true } })}
      style={({ pressed }) => [look.body, pressed && { opacity: 0.7 }]}
      {...rest}
    >
      {isLink || isSmall ? <TouchArea /> : null}
      {look.gradient ? (
        <LinearGradient
          testID="LinearGradient"
          colors={look.gradient}
          style={[StyleSheet.absoluteFill, { borderRadius: StyleSheet.flatten(look.body).borderRadius }]}
        />
      ) : null}
      <View style={[look.row, innerBoxStyle]}>
        <ButtonIcon source={leftIcon} {...icon} />
        {title ? (
          <Text allowFontScaling={false} numberOfLines={numberOfLines} style={[look.title, textStyle]}>
            {title}
          </Text>
        ) : null}
        <ButtonIcon source={rightIcon} {...icon} />
      </View>
      {isLoading ? (
        <View style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center' }]}>
          <ActivityIndicator
            size="small"
            color={StyleSheet.flatten(textStyle)?.color ?? look.contentColor}
            accessibilityHint="loader"
          />
        </View>
      ) : null}
    </Pressable>
  );
}

/** An element is drawn as it is. */
const ButtonIcon = ({ source, ...look }: { source: IconSource | undefined; size?: number; color: ColorValue }) =>
  typeof source === 'string' ? <Icon name={source} {...look} /> : source;
