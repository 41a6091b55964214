import { Switch as SystemSwitch } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface SwitchProps {
  accessibilityLabel: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

/** The phone's own switch in the brand's colours. */
export function Switch(props: SwitchProps) {
  const { gray, check, white } = useTheme().color;
  return (
    <SystemSwitch
      {...props}
      trackColor={{ false: gray[300], true: check[400] }}
      thumbColor={white}
      // Browsers ask for the colour of the thumb that is on by a name of their own.
      {...{ activeThumbColor: white }}
      ios_backgroundColor={gray[300]}
    />
  );
}
