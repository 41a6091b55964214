import { canOpenURL, openURL } from 'expo-linking';
import type { UrlOpener } from './types';

export const urlOpener: UrlOpener = {
  canOpen: canOpenURL,
  open: async (url) => void (await openURL(url)),
};
