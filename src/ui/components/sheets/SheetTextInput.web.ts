/** The browser itself keeps the focused field in view. */
export { TextInput as SheetTextInput } from 'react-native';
