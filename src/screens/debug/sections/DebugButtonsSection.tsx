/*
 * Gives testers direct access to error tracking and to the stored data. Expiring replaces the
 * stored access token but keeps the refresh token, and does nothing when no token is stored.
 */
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { DashedBox } from '../DashedBox';
import { expireToken } from '../expireToken';
import { LoraText } from '../LoraText';

export function DebugButtonsSection() {
  const { errorTracking, storage } = useStores().services;
  return (
    <DashedBox>
      <LoraText>Debug Buttons</LoraText>
      <Button title="send test error" onPress={() => errorTracking.logError(new Error('Test error'))} />
      <Button title="log storage" onPress={() => storage.print()} />
      {/* The stores in memory go on as they are until the next start. */}
      <Button title="clear storage" onPress={() => storage.clearAll()} />
      <Button title="expire refresh token" onPress={() => expireToken(storage)} />
    </DashedBox>
  );
}
