import {
  ImpactFeedbackStyle,
  impactAsync,
  notificationAsync,
  NotificationFeedbackType,
  selectionAsync,
} from 'expo-haptics';
import type { Haptics, ImpactStrength } from './types';

const styles: Record<ImpactStrength, ImpactFeedbackStyle> = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
};

export const haptics: Haptics = {
  impact: (strength) => void impactAsync(styles[strength]).catch(() => undefined),
  select: () => void selectionAsync().catch(() => undefined),
  warn: () => void notificationAsync(NotificationFeedbackType.Warning).catch(() => undefined),
  error: () => void notificationAsync(NotificationFeedbackType.Error).catch(() => undefined),
};
