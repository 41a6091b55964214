import { useStores } from '@/stores/useStores';
import { BodyNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { formatDebugTime } from '../formatDebugTime';
import { LoraText } from '../LoraText';

/** What silent push messages have left. */
export function SilentFcmSection() {
  const { storage } = useStores().services;
  const { triggerCount, lastMessage, lastTriggerTime } = storage.getDebugFcmTriggerCountAndLastMessage();
  const line = { alignSelf: 'stretch' } as const;
  return (
    <DashedBox>
      <LoraText>Fcm trigger info</LoraText>
      <BodyNormal style={line}>
        FCM last trigger date: {lastTriggerTime ? formatDebugTime(lastTriggerTime) : 'null'}
      </BodyNormal>
      <BodyNormal style={line}>FCM trigger count: {triggerCount}</BodyNormal>
      <BodyNormal style={line}>FCM last trigger message: {lastMessage ?? 'No message attached'}</BodyNormal>
    </DashedBox>
  );
}
