import type { View } from 'react-native';

export const moveFocus = (view: View | null): void => view?.focus();
