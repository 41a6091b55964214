import { hideAsync } from 'expo-splash-screen';

/** Takes away the picture that the system shows from the touch on the app's icon on. Later calls do nothing. */
export const hideSplash = (): void => {
  hideAsync().catch(() => undefined);
};
