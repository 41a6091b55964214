import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { ButtonBox, ButtonTheme } from '@/ui/theme/AppTheme';

interface ButtonState {
  readonly isLink: boolean;
  readonly isSmall: boolean;
  readonly isLoading: boolean;
  readonly disabled: boolean;
  readonly numberOfLines: number;
  readonly style: StyleProp<ViewStyle>;
}

/** The gap belongs to the inner row and the gradient to a layer of its own. */
const bodyStyle = ({ gap: _gap, backgroundGradientColors: _colors, ...style }: ButtonBox): ViewStyle => style;

/** Lays the theme's records for a button's size and state over each other; the caller's style comes last. */
export function buttonLook({ box, text, small, disabled: off }: ButtonTheme, state: ButtonState) {
  const { isLink, isSmall, isLoading, disabled, numberOfLines, style } = state;
  const hasOwnBackground = 'backgroundColor' in (StyleSheet.flatten(style) ?? {});

  const body: StyleProp<ViewStyle> = [
    // The touch area of low buttons reaches beyond them. Centring keeps a stretched link's title and icons together.
    { overflow: isLink || isSmall ? 'visible' : 'hidden', alignItems: 'center' },
    bodyStyle(box),
    isSmall && bodyStyle(small.box),
    disabled && bodyStyle(off.box),
    numberOfLines > 1 && { paddingVertical: 0, paddingHorizontal: 4 },
    style,
  ];
  const hasRoundEnds = Number(box.borderRadius) * 2 >= Number(box.height);
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    gap: isSmall ? small.box.gap : box.gap,
    maxWidth: '100%',
    // The first and last line of a title are where round ends are narrower.
    paddingHorizontal: numberOfLines > 1 && hasRoundEnds ? 10 : 0,
    // Keeps the place of title and icons under the spinner.
    opacity: isLoading ? 0 : 1,
  };
  const title: StyleProp<TextStyle> = [
    text,
    isSmall && small.text,
    disabled && off.text,
    { includeFontPadding: false, flexShrink: 1 },
  ];
  return {
    body,
    row,
    title,
    gradient: hasOwnBackground
      ? undefined
      : ((disabled ? off.box.backgroundGradientColors : undefined) ?? box.backgroundGradientColors),
    contentColor: (disabled ? off.text.color : undefined) ?? text.color,
  };
}
