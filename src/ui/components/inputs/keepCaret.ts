import type { TextInputProps } from 'react-native';

/** Phones keep their place in a text that is rewritten. */
export const keepCaret: TextInputProps = {};
