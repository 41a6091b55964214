import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import type { Sharing } from './types';

export const sharing: Sharing = {
  shareFile: (uri, dialogTitle) => shareAsync(uri, { dialogTitle, mimeType: 'image/jpeg' }),
  async shareText(message, title, dialogTitle) {
    await Share.share({ message, title }, { dialogTitle });
  },
};
