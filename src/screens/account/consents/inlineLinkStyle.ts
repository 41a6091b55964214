import type { TextStyle } from 'react-native';

/** Takes its colour from the text around it. */
export const inlineLinkStyle: TextStyle = { textDecorationLine: 'underline' };
