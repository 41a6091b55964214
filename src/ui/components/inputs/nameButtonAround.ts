import type { View } from 'react-native';

interface HostElement {
  readonly parentElement: HostElement | null;
  setNativeProps(props: { accessibilityLabel: string }): void;
}

/** For a library's button that lets its icon be chosen, but not its name. The icon lies in a box in the button. */
export const nameButtonAround = (icon: View | null, label: string): void =>
  (icon as unknown as HostElement | null)?.parentElement?.parentElement?.setNativeProps({ accessibilityLabel: label });
