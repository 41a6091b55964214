import type { AppTheme } from './AppTheme';
import { createButtons, type ButtonLook } from './createButtons';
import { createText, type FontFaces, type SizeScale } from './createText';
import { sharedColors, spacing } from './shared';

type BrandColors = Pick<AppTheme['color'], 'gray' | 'brand' | 'check'>;

interface BrandLook {
  readonly colors: BrandColors;
  readonly fonts: FontFaces;
  readonly sizes: SizeScale;
  readonly radius: AppTheme['radius'];
  readonly buttons: ButtonLook;
  readonly splash: AppTheme['splash'];
}

/** Builds the parts that follow the same rule in every brand from the values in which the brands differ. */
export function createTheme({ colors, fonts, sizes, radius, buttons, splash }: BrandLook): AppTheme {
  const color = { ...sharedColors, ...colors };
  const { gray, check, white } = color;
  const text = createText(fonts, sizes, gray[500]);

  return {
    color,
    radius,
    spacing,
    text,
    button: createButtons({ color, text }, buttons),
    input: {
      box: {
        borderRadius: radius[2],
        width: '100%',
        height: 54,
        paddingHorizontal: 16,
        backgroundColor: white,
        borderWidth: 1.5,
        borderColor: gray[200],
      },
      text: text.bodyNormal,
      focused: { box: { borderColor: check[400] }, text: {} },
      disabled: { box: { backgroundColor: gray[200] }, text: { color: gray[300] } },
    },
    navigation: {
      dark: false,
      colors: {
        primary: gray[500],
        background: white,
        card: white,
        text: gray[500],
        notification: gray[400],
        border: 'transparent',
      },
      fonts: { regular: { fontFamily: fonts.regular, fontWeight: '500' } },
    },
    checkbox: {
      box: {
        width: 20,
        height: 20,
        borderWidth: 1,
        borderRadius: radius[1],
        borderColor: gray[300],
        backgroundColor: gray[100],
        alignItems: 'center',
        justifyContent: 'center',
        padding: 2,
      },
      activeBox: {},
      inactiveBox: {},
      disabledBox: { opacity: 0.4, backgroundColor: gray[300], borderColor: gray[400] },
      icon: { color: gray[500], size: 13 },
      disabledIcon: { color: gray[500] },
    },
    splash,
  };
}
