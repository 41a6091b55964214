import type { Ref } from 'react';
import { View } from 'react-native';
import { Touchable } from '@/ui/components/touch/Touchable';
import { TextInput, type TextInputProps } from './TextInput';

interface PickerFieldProps extends Pick<TextInputProps, 'errorMessage' | 'hideCheckMark' | 'rightIcon'> {
  placeholder: string;
  value: string;
  disabled?: boolean;
  /** Opens whatever fills the field. */
  onPress: () => void;
  /** Of what takes the focus. */
  ref?: Ref<View>;
}

/** Looks like a field of a form, but takes no keyboard. */
export const PickerField = ({ placeholder, value, disabled = false, onPress, ref, ...look }: PickerFieldProps) => (
  <Touchable
    ref={ref}
    accessibilityLabel={[placeholder, value, look.errorMessage].filter(Boolean).join(', ')}
    pressedOpacity={1}
    disabled={disabled}
    onPress={onPress}
  >
    <View pointerEvents="none" aria-hidden>
      <TextInput
        {...look}
        value={value}
        placeholder={placeholder}
        editable={!disabled}
        focusable={false}
        tabIndex={-1}
        showSoftInputOnFocus={false}
        withValidation
      />
    </View>
  </Touchable>
);
