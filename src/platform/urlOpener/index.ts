import { canOpenURL, openURL } from 'expo-linking';
import type { UrlOpener } from './types';

export const urlOpener: UrlOpener = {
  canOpen: canOpenURL,
  async open(url) {
    await openURL(url);
  },
};
