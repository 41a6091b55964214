import { AccessibilityInfo, type View } from 'react-native';

/** To something that can be pressed. On phones only screen readers have a focus there. */
export function moveFocus(view: View | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
