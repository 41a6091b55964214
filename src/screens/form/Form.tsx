import type { ReactNode } from 'react';
import { View } from 'react-native';

export interface FormProps {
  onSubmit: () => void;
  /** Receives what the submit button and the last field's return key call. */
  children: (submit: () => void) => ReactNode;
  /** Between the rows, in points. */
  gap?: number;
}

export const Form = ({ onSubmit, children, gap }: FormProps) => <View style={{ gap }}>{children(onSubmit)}</View>;
