import type { Text, View } from 'react-native';

type Content = Text | View;

// For a library's buttons that let only their content be chosen. It lies in a box in the button.

interface HostElement {
  readonly parentElement: HostElement | null;
  setNativeProps(props: { accessibilityLabel?: string; accessibilityState?: { selected: boolean } }): void;
}

const findButton = (content: Content | null) =>
  (content as unknown as HostElement | null)?.parentElement?.parentElement;

export const nameButtonAround = (content: Content | null, label: string): void =>
  findButton(content)?.setNativeProps({ accessibilityLabel: label });

export const markButtonAround = (content: Content | null, isChosen: boolean): void =>
  findButton(content)?.setNativeProps({ accessibilityState: { selected: isChosen } });
