/*
 * Shows the value of one experiment and two rows for tokens.
 */
import { useStores } from '@/stores/useStores';
import { BodySmallNormal, CaptionBold } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { DebugRow } from '../DebugRow';
import { LoraText } from '../LoraText';

export function ExperimentsSection() {
  // The value is read while rendering, and the section is no observer, so a later change doesn't
  // redraw it by itself.
  const { experiments } = useStores().services;
  return (
    <DashedBox>
      <LoraText>Experiments</LoraText>
      <CaptionBold>Experiment value: {experiments.getExperimentValue('test_experiment')}</CaptionBold>
      {/* No service of this app has such tokens. */}
      <Token label="Device token:" value="" />
      <Token label="FCM token:" value="" />
    </DashedBox>
  );
}

/**
 * The value gets three quarters of the row and can be selected for copying.
 */
const Token = ({ label, value }: { label: string; value: string }) => (
  <DebugRow>
    <BodySmallNormal style={{ flex: 1 }}>{label}</BodySmallNormal>
    <BodySmallNormal selectable style={{ flex: 3 }}>
      {value}
    </BodySmallNormal>
  </DebugRow>
);
