import type { ColorValue, TextStyle, ViewStyle } from 'react-native';

type Gray = 100 | 200 | 300 | 400 | 500;
type Shade = 100 | 200 | 300 | 400;
type AlertShade = 100 | 200 | 300;
type Palette<Step extends number> = Readonly<Record<Step, string>>;

type PurchaseStatusColor = 'waitingForPayment' | 'canceled' | 'payed' | 'inRealisation' | 'finished' | 'delivered';

export interface ThemeColors {
  readonly white: string;
  readonly black: string;
  readonly gray: Palette<Gray>;
  readonly brand: Palette<Shade>;
  readonly check: Palette<Shade>;
  readonly warning: Palette<AlertShade>;
  readonly error: Palette<AlertShade>;
  readonly badge: Readonly<Record<'bestseller' | 'new' | 'recommended', string>>;
  readonly status: Readonly<Record<PurchaseStatusColor, string>>;
}

type SpacingStep = 4 | 8 | 12 | 16 | 20 | 24 | 32 | 40 | 48 | 80;
type RadiusStep = 1 | 2 | 3 | 4;

export type TextStyleName =
  | 'h1'
  | 'h2'
  | 'h3'
  | 'bodyBold'
  | 'bodyNormal'
  | 'bodySmallBold'
  | 'bodySmallNormal'
  | 'captionBold'
  | 'captionItalic'
  | 'captionNormal'
  | 'noteBold'
  | 'noteNormal'
  | 'menuLarge'
  | 'menuMiddle'
  | 'menuSmall';

/** The theme's texts always say their colour, so that icons beside them can take it. */
export type ThemeTextStyle = TextStyle & {
  readonly color: string;
  readonly fontFamily: string;
  readonly fontSize: number;
};

export interface ButtonBox extends ViewStyle {
  /** Painted from top to bottom behind the content; no style property of the platform. */
  readonly backgroundGradientColors?: readonly [string, string];
  readonly gap?: number;
}

export type ButtonType = 'primary' | 'secondary' | 'outline' | 'link';

export interface ButtonTheme {
  readonly box: ButtonBox;
  readonly text: ThemeTextStyle;
  readonly icon?: { readonly size: number };
  /** Laid over `box` and `text`. */
  readonly disabled: { readonly box: ButtonBox; readonly text: TextStyle };
  /** Laid over `box` and `text`. */
  readonly small: { readonly box: ButtonBox; readonly text: TextStyle };
}

interface BoxAndText {
  readonly box: ViewStyle;
  readonly text: TextStyle;
}

interface InputTheme {
  readonly box: ViewStyle & {
    readonly height: number;
    readonly borderWidth: number;
    readonly paddingHorizontal: number;
  };
  readonly text: ThemeTextStyle;
  readonly focused: BoxAndText;
  readonly disabled: BoxAndText;
}

interface CheckboxTheme {
  readonly box: ViewStyle;
  readonly activeBox: ViewStyle;
  readonly inactiveBox: ViewStyle;
  readonly disabledBox: ViewStyle;
  readonly icon: { readonly color: ColorValue; readonly size: number };
  readonly disabledIcon: { readonly color: ColorValue };
}

interface NavigationTheme {
  readonly dark: boolean;
  readonly colors: Readonly<Record<'primary' | 'background' | 'card' | 'text' | 'notification' | 'border', string>>;
  readonly fonts: { readonly regular: { readonly fontFamily: string; readonly fontWeight: '500' } };
}

/** Everything in which the brand editions differ on screen. Lengths are in device-independent points. */
export interface AppTheme {
  readonly color: ThemeColors;
  readonly radius: Readonly<Record<RadiusStep, number>>;
  readonly spacing: Readonly<Record<SpacingStep, number>>;
  readonly text: Readonly<Record<TextStyleName, ThemeTextStyle>>;
  readonly button: Readonly<Record<ButtonType, ButtonTheme>>;
  readonly input: InputTheme;
  readonly navigation: NavigationTheme;
  readonly checkbox: CheckboxTheme;
  readonly splash: { readonly backgroundColor: string; readonly loaderColor: string };
}
