/*
 * Shows which build is running and for which region. The version comes from the device, profile
 * and flavour from the environment, and the region from its store.
 */
import { View, type ViewProps } from 'react-native';
import { device } from '@/platform/device';
import { Env } from '@/services/config/Env';
import { useStores } from '@/stores/useStores';
import { BodySmallNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { LoraText } from '../LoraText';

export const BasicInformationSection = () => (
  <DashedBox>
    <LoraText>Basic Information</LoraText>
    <VersionLabel />
  </DashedBox>
);

/**
 * Reads the region without observing it, which is enough as long as a change restarts the app. The
 * props are passed to the outer view, so a caller could style or place the label.
 */
function VersionLabel(props: ViewProps) {
  // A change of the region starts the app anew.
  const { activeRegion } = useStores().regionStore;
  return (
    <View {...props}>
      <BodySmallNormal>Version name: {device.appVersion}</BodySmallNormal>
      <BodySmallNormal>Version code: {device.buildNumber}</BodySmallNormal>
      <BodySmallNormal>Profile: {Env.PROFILE}</BodySmallNormal>
      <BodySmallNormal>Flavor: {Env.FLAVOR}</BodySmallNormal>
      <BodySmallNormal>Mode: release</BodySmallNormal>
      <BodySmallNormal>Region: {activeRegion}</BodySmallNormal>
    </View>
  );
}
