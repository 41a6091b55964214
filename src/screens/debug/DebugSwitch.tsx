import { Switch } from 'react-native';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { DebugRow } from './DebugRow';

interface DebugSwitchProps {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

export function DebugSwitch({ label, value, onValueChange }: DebugSwitchProps) {
  const { gray, check, white } = useTheme().color;
  return (
    <DebugRow>
      <BodyNormal style={{ flexShrink: 1 }}>{label}</BodyNormal>
      <Switch
        value={value}
        onValueChange={onValueChange}
        trackColor={{ false: gray[300], true: check[400] }}
        thumbColor={white}
        ios_backgroundColor={gray[300]}
        accessibilityLabel={label}
      />
    </DebugRow>
  );
}
