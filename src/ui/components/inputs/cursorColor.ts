import type { TextInputProps } from 'react-native';

export const cursorColor = (color: string): TextInputProps => ({ cursorColor: color });
