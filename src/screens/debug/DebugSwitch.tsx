/*
 * Puts a label and a switch at the two ends of a row; the state stays with the caller.
 */
import { Switch } from '@/ui/components/controls/Switch';
import { BodyNormal } from '@/ui/components/text/Typography';
import { DebugRow } from './DebugRow';

interface DebugSwitchProps {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

/**
 * The label is also the switch's accessible name, as a screen reader wouldn't link the text beside
 * it.
 */
export const DebugSwitch = ({ label, ...props }: DebugSwitchProps) => (
  <DebugRow>
    <BodyNormal style={{ flexShrink: 1 }}>{label}</BodyNormal>
    <Switch accessibilityLabel={label} {...props} />
  </DebugRow>
);
