/*
 * Fills the place of the feature flags with a fixed line of text; it reads no flags.
 */
import { BodyNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { DebugRow } from '../DebugRow';
import { LoraText } from '../LoraText';

export const FeatureFlagsSection = () => (
  <DashedBox>
    <LoraText>Feature Flags</LoraText>
    <DebugRow>
      <BodyNormal>Nothing to see here, move along</BodyNormal>
    </DebugRow>
  </DashedBox>
);
