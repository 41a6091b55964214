import { createTheme } from './createTheme';
import { sharedColors } from './shared';

const { white } = sharedColors;
const gray = { 100: '#F0F0F0', 200: '#DDDDDD', 300: '#A4A6A6', 400: '#737475', 500: '#212121' };
const brand = { 100: '#FED900', 200: '#8CC63F', 300: '#138AAE', 400: '#FF626D' };
const radius = { 1: 5, 2: 8, 3: 48, 4: 80 };

export const QuillmereTheme = createTheme({
  colors: { gray, brand, check: { 100: '#EEFBFF', 200: '#BDEEFD', 300: '#5FDAFF', 400: '#5BC9EA' } },
  fonts: { regular: 'Poppins-Regular', bold: 'Poppins-SemiBold', italic: 'Poppins-Italic' },
  sizes: { xs: 9, sm: 11, md: 12, lg: 14, xl: 16, '2xl': 18, '3xl': 20 },
  radius,
  buttons: {
    radius: radius[1],
    big: { paddingHorizontal: 20, gap: 10 },
    small: { paddingHorizontal: 16 },
    primary: { fill: { backgroundColor: brand[100] } },
    secondary: { fill: { backgroundColor: brand[300] }, text: { color: white } },
    disabledFill: { backgroundColor: gray[200] },
    disabledOpacity: 0.5,
  },
  splash: { backgroundColor: white, loaderColor: brand[200] },
});
