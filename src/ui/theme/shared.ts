import type { AppTheme, ThemeColors } from './AppTheme';

/** The colours that all brands share. */
export const sharedColors = {
  white: '#FFFFFF',
  black: '#000000',
  warning: { 100: '#FFFAEE', 200: '#FBD882', 300: '#F8C74C' },
  error: { 100: '#FEEDEE', 200: '#F47E86', 300: '#EE4652' },
  badge: { bestseller: '#F45320', new: '#2EE1ED', recommended: '#FFDC00' },
  status: {
    waitingForPayment: '#FCB03F',
    canceled: '#EC6161',
    payed: '#50CF83',
    inRealisation: '#50CF83',
    finished: '#A4A6A6',
    delivered: '#A4A6A6',
  },
} satisfies Partial<ThemeColors>;

export const spacing: AppTheme['spacing'] = {
  4: 4,
  8: 8,
  12: 12,
  16: 16,
  20: 20,
  24: 24,
  32: 32,
  40: 40,
  48: 48,
  80: 80,
};
