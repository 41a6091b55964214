import { View } from 'react-native';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { Touchable } from '@/ui/components/touch/Touchable';

interface PickupPointFieldProps {
  placeholder: string;
  value: string;
  errorMessage: string | undefined;
  disabled?: boolean;
  onPress: () => void;
}

/** Looks like a field of a form, but is filled on a screen of its own. */
export const PickupPointField = ({
  placeholder,
  value,
  errorMessage,
  disabled = false,
  onPress,
}: PickupPointFieldProps) => (
  <Touchable
    accessibilityLabel={[placeholder, value, errorMessage].filter(Boolean).join(', ')}
    pressedOpacity={1}
    disabled={disabled}
    onPress={onPress}
  >
    <View pointerEvents="none" aria-hidden>
      <TextInput
        value={value}
        placeholder={placeholder}
        editable={!disabled}
        focusable={false}
        tabIndex={-1}
        showSoftInputOnFocus={false}
        withValidation
        errorMessage={errorMessage}
        hideCheckMark
        rightIcon={<GrayIcon source="icon_chevron_down" size={24} />}
      />
    </View>
  </Touchable>
);
