import type { TextStyle } from 'react-native';

/**
 * Goes with the name of an italic face. The name alone is enough here: beside a style Android loses the font, and browsers
 * slant it once more.
 */
export const italicStyle: Pick<TextStyle, 'fontStyle'> = {};
