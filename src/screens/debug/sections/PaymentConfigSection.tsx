import { observer } from 'mobx-react-lite';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { CaptionBold, CaptionNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { DebugRow } from '../DebugRow';
import { LoraText } from '../LoraText';

export const PaymentConfigSection = observer(function PaymentConfigSection() {
  const { configStore } = useStores();
  return (
    <DashedBox>
      <LoraText>Payment Config</LoraText>
      <DebugRow>
        <CaptionNormal>
          Sandbox payments are:{' '}
          <CaptionBold>{configStore.isSandboxPaymentAllowed ? 'Enabled' : 'Disabled'}</CaptionBold>
        </CaptionNormal>
        <Button title="Change" onPress={() => configStore.changeIsSandboxPaymentAllowed()} style={{ width: 'auto' }} />
      </DebugRow>
    </DashedBox>
  );
});
