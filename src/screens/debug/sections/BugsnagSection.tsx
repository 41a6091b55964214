/*
 * Offers three ways for an error to arise: thrown during a press, rejected later in a promise, and
 * reported directly as a warning.
 */
import { Utilities } from '@/common/Utilities';
import { crashReporter } from '@/platform/crashReporter';
import { Button } from '@/ui/components/controls/Button';
import { DashedBox } from '../DashedBox';
import { LoraText } from '../LoraText';

/** Errors for the crash reporter alone; the app must not catch the first two. */
export const BugsnagSection = () => (
  <DashedBox>
    <LoraText>Bugsnag Section</LoraText>
    <Button title="Unhandled error" onPress={throwError} />
    <Button title="Rejected promise" onPress={rejectLater} />
    <Button title="Handled error" onPress={() => crashReporter.notify(new Error('Handled error'), 'warning')} />
  </DashedBox>
);

/**
 * Thrown synchronously, inside the press handler.
 */
function throwError(): void {
  throw new Error('Unhandled error');
}

/**
 * Rejects 100 ms after the press, when the handler has long returned; nobody awaits the promise.
 */
async function rejectLater(): Promise<void> {
  await Utilities.sleep(100);
  throw new Error('Rejected promise');
}
