import type { ReactNode } from 'react';
import { View } from 'react-native';

export interface FormProps {
  onSubmit: () => void;
  /** Receives what the submit button and the last field's return key call. */
  children: (submit: () => void) => ReactNode;
  /** Between the rows, in points. */
  gap?: number;
  /** As high as what is left of its parent. */
  isFilling?: boolean;
}

export const Form = ({ onSubmit, children, gap, isFilling = false }: FormProps) => (
  <View style={{ gap, flexGrow: Number(isFilling) }}>{children(onSubmit)}</View>
);
