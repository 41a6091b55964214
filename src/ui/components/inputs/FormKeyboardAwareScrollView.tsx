import { useState, type ReactNode } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewProps } from 'react-native-keyboard-controller';

export interface FormKeyboardAwareScrollViewProps extends KeyboardAwareScrollViewProps {
  /** Must hand `onLayout` to the footer, so that a focused field stays visible above it. */
  renderFooter?: (onLayout: (event: LayoutChangeEvent) => void) => ReactNode;
}

export function FormKeyboardAwareScrollView({ renderFooter, ...props }: FormKeyboardAwareScrollViewProps) {
  const [bottomOffset, setBottomOffset] = useState(0);
  return (
    <>
      <KeyboardAwareScrollView bottomOffset={bottomOffset} keyboardShouldPersistTaps="handled" {...props} />
      {renderFooter?.((event) => setBottomOffset(event.nativeEvent.layout.height))}
    </>
  );
}
