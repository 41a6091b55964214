import type { TextStyle } from 'react-native';

/** Whichever face is named, iPhones take one of its family that has this style. */
export const italicStyle: Pick<TextStyle, 'fontStyle'> = { fontStyle: 'italic' };
