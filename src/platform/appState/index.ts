import { AppState as SystemAppState, Linking } from 'react-native';
import type { AppState, AppStateName } from './types';

export type { AppState, AppStateName } from './types';

export const appState: AppState = {
  addListener: (listener) => SystemAppState.addEventListener('change', (state) => listener(state as AppStateName)),
  openSettings: () => Linking.openSettings(),
};
