import { createTheme } from './createTheme';
import { sharedColors } from './shared';

const { white, black } = sharedColors;
const gray = { 100: '#EFF2F2', 200: '#DCE1E1', 300: '#A4A6A6', 400: '#707373', 500: '#1F2121' };
const brand = { 100: '#24F1CD', 200: '#30D7C8', 300: '#FF7990', 400: '#E7BD6D' };
const radius = { 1: 4, 2: 8, 3: 48, 4: 80 };

export const RuskwellTheme = createTheme({
  colors: { gray, brand, check: { 100: '#EAFEFA', 200: '#BFF9EE', 300: '#24F1CD', 400: '#30D7C8' } },
  fonts: { regular: 'Bariol', bold: 'Bariol-Bold', italic: 'Bariol-Italic' },
  sizes: { xs: 10, sm: 12, md: 14, lg: 16, xl: 18, '2xl': 20, '3xl': 24 },
  radius,
  buttons: {
    radius: radius[4],
    big: { paddingHorizontal: 24, gap: 12 },
    small: { paddingHorizontal: 20 },
    primary: { fill: { backgroundGradientColors: [brand[100], brand[200]] } },
    secondary: { fill: { backgroundGradientColors: ['#4A4E4D', '#1F2121'] }, text: { color: white } },
    disabledFill: { backgroundGradientColors: ['#D8DEDE', '#C3CACA'] },
    disabledOpacity: 0.3,
  },
  splash: { backgroundColor: brand[100], loaderColor: black },
});
