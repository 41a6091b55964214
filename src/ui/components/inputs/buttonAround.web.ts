import type { Text, View } from 'react-native';

type Content = Text | View;

// For a library's buttons that let only their content be chosen.

const findButton = (content: Content | null) => (content as unknown as HTMLElement | null)?.closest('[role=button]');

export const nameButtonAround = (content: Content | null, label: string): void =>
  findButton(content)?.setAttribute('aria-label', label);

export const markButtonAround = (content: Content | null, { selected }: { selected: boolean }): void =>
  findButton(content)?.setAttribute('aria-pressed', String(selected));
