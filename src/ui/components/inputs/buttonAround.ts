import type { Text, View } from 'react-native';

type Content = Text | View;

// For a library's buttons that let only their content be chosen. It lies in a box in the button.

interface ButtonState {
  readonly selected: boolean;
  readonly disabled: boolean;
}

interface HostElement {
  readonly parentElement: HostElement | null;
  setNativeProps(props: { accessibilityLabel?: string; accessibilityState?: ButtonState }): void;
}

const findButton = (content: Content | null) =>
  (content as unknown as HostElement | null)?.parentElement?.parentElement;

export const nameButtonAround = (content: Content | null, label: string): void =>
  findButton(content)?.setNativeProps({ accessibilityLabel: label });

/** The library knows only of `disabled`; phones take a state as a whole. */
export const markButtonAround = (content: Content | null, state: ButtonState): void =>
  findButton(content)?.setNativeProps({ accessibilityState: state });
