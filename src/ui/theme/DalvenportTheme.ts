import { createTheme } from './createTheme';
import { sharedColors } from './shared';

const { white } = sharedColors;
const gray = { 100: '#F6F0E2', 200: '#E4DFDA', 300: '#999999', 400: '#666666', 500: '#3B3C3F' };
const brand = { 100: '#FC005D', 200: '#65CAA3', 300: '#FF9990', 400: '#00A0BA' };
const radius = { 1: 1, 2: 1, 3: 1, 4: 80 };

export const DalvenportTheme = createTheme({
  colors: { gray, brand, check: { 100: '#ECFBF5', 200: '#C2F4E2', 300: '#7CEEC2', 400: '#65CAA3' } },
  fonts: { regular: 'Lato-Regular', bold: 'Lato-Bold', italic: 'Lato-Italic' },
  sizes: { xs: 10, sm: 12, md: 13, lg: 14, xl: 16, '2xl': 18, '3xl': 20 },
  radius,
  buttons: {
    radius: radius[1],
    big: { paddingHorizontal: 24, gap: 12 },
    small: { paddingHorizontal: 20 },
    primary: { fill: { backgroundColor: brand[100] }, text: { color: white } },
    secondary: { fill: { backgroundColor: brand[300] }, text: { color: white } },
    disabledFill: { backgroundColor: gray[200] },
    disabledOpacity: 0.5,
    smallText: { filled: { color: white }, outline: { color: gray[500] } },
  },
  splash: { backgroundColor: white, loaderColor: brand[100] },
});
