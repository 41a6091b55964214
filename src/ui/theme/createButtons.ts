import type { TextStyle } from 'react-native';
import type { AppTheme, ButtonBox, ButtonTheme, ButtonType } from './AppTheme';

export interface ButtonLook {
  readonly radius: number;
  readonly big: { readonly paddingHorizontal: number; readonly gap: number };
  readonly small: { readonly paddingHorizontal: number };
  readonly primary: { readonly fill: ButtonBox; readonly text?: TextStyle };
  readonly secondary: { readonly fill: ButtonBox; readonly text?: TextStyle };
  readonly disabledFill: ButtonBox;
  /** Of the titles of `outline` and `link`, on top of their paler colour. */
  readonly disabledOpacity: number;
  readonly smallText?: Partial<Record<'filled' | 'outline', TextStyle>>;
}

export function createButtons(
  { color, text }: Pick<AppTheme, 'color' | 'text'>,
  look: ButtonLook,
): Record<ButtonType, ButtonTheme> {
  const { gray } = color;
  const big: ButtonBox = {
    height: 56,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: look.radius,
    ...look.big,
  };
  const small: ButtonBox = {
    height: 40,
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    borderRadius: look.radius,
    ...look.small,
  };
  const border: ButtonBox = { borderColor: gray[500], borderWidth: 2 };
  const icon = { size: 24 };
  const faded: TextStyle = { color: gray[300], opacity: look.disabledOpacity };

  const filled = ({ fill, text: over }: ButtonLook['primary']): ButtonTheme => ({
    box: { ...big, ...fill },
    text: { ...text.menuMiddle, ...over } as ButtonTheme['text'],
    icon,
    disabled: { box: look.disabledFill, text: { color: gray[300] } },
    small: { box: small, text: { ...text.menuSmall, ...look.smallText?.filled } },
  });

  return {
    primary: filled(look.primary),
    secondary: filled(look.secondary),
    outline: {
      box: { ...big, ...border },
      text: text.menuMiddle,
      icon,
      disabled: { box: { borderColor: gray[200] }, text: faded },
      small: { box: { ...small, ...border }, text: { ...text.menuSmall, ...look.smallText?.outline } },
    },
    link: {
      box: { backgroundColor: 'transparent', gap: 8 },
      text: text.menuLarge,
      disabled: { box: {}, text: faded },
      small: { box: { gap: 4 }, text: text.menuSmall },
    },
  };
}
