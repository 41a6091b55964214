import { ScrollView } from 'react-native';
import type { FormKeyboardAwareScrollViewProps } from './FormKeyboardAwareScrollView';

/** The browser makes the page lower for its keyboard and keeps the focused field in view. */
export const FormKeyboardAwareScrollView = ({ renderFooter, ...props }: FormKeyboardAwareScrollViewProps) => (
  <>
    <ScrollView keyboardShouldPersistTaps="handled" {...props} />
    {renderFooter?.(() => undefined)}
  </>
);
