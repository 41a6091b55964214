import { AppState } from 'react-native';

export function onAppVisibilityChange(listener: (isVisible: boolean) => void): void {
  AppState.addEventListener('change', (state) => state !== 'inactive' && listener(state === 'active'));
}
