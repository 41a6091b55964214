import type { View } from 'react-native';

/** For a library's button that lets its icon be chosen, but not its name. */
export const nameButtonAround = (icon: View | null, label: string): void =>
  (icon as unknown as HTMLElement | null)?.closest('[role=button]')?.setAttribute('aria-label', label);
