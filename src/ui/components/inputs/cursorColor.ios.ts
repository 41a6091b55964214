import type { TextInputProps } from 'react-native';

/** Here the cursor follows the colour of selections, which elsewhere would cover the selected text. */
export const cursorColor = (color: string): TextInputProps => ({ selectionColor: color });
