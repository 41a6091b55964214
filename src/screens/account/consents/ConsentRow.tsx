import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { Checkbox } from '@/ui/components/controls/Checkbox';
import { BodySmallNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

export interface ConsentProps {
  checked: boolean;
  /** Receives the new state. Without it the consent is only shown. */
  onChange?: (checked: boolean) => void;
  disabled?: boolean;
  /** Of the tick box. */
  ref?: Ref<View>;
}

interface ConsentRowProps extends ConsentProps {
  accessibilityLabel: string;
  hasError?: boolean;
  children: ReactNode;
}

/** A tick box and its text, which wraps and may hold links. */
export function ConsentRow({ onChange, hasError = false, children, ...checkbox }: ConsentRowProps) {
  const { color } = useTheme();
  return (
    <View style={{ flexDirection: 'row', gap: 12, paddingVertical: 8 }}>
      <Checkbox {...checkbox} onChange={(checked) => onChange?.(checked)} aria-invalid={hasError} />
      <BodySmallNormal style={[{ flex: 1 }, hasError && { color: color.error[300] }]}>{children}</BodySmallNormal>
    </View>
  );
}
