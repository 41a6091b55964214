import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { BodyBold, CaptionBold, CaptionNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { DebugRow } from '../DebugRow';
import { formatDebugTime } from '../formatDebugTime';
import { LoraText } from '../LoraText';

const label = { maxWidth: '50%' } as const;

export function LocalNotificationSection() {
  const { storage } = useStores().services;
  const time = storage.getLastLocalNotificationDateForPropositions();
  return (
    <DashedBox>
      <LoraText>Local Notifications</LoraText>
      <CaptionBold style={{ textAlign: 'center' }}>
        local notification for propositions can be sent once a week
      </CaptionBold>
      <DebugRow>
        <CaptionNormal style={label}>Last local notification date for propositions</CaptionNormal>
        <BodyBold>{time ? formatDebugTime(time) : 'Not sent yet'}</BodyBold>
      </DebugRow>
      <DebugRow>
        <CaptionNormal style={label}>Clear last saved local notification for propositions</CaptionNormal>
        <Button
          title="Clear"
          accessibilityLabel="Clear last saved local notification"
          onPress={() => storage.deleteLastLocalNotificationDateForPropositions()}
          style={{ width: 'auto' }}
        />
      </DebugRow>
    </DashedBox>
  );
}
