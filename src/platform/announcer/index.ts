import { AccessibilityInfo } from 'react-native';
import type { Announce } from './types';

export const announce: Announce = (text) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

/** Phones say nothing of what comes by itself, whatever its role. */
export const announceAlert = announce;
