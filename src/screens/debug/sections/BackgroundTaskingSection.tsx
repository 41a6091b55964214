/*
 * Lists the background tasks registered with the system and registers them again with an interval
 * typed by the tester. The list is local state: it is read once on mounting and again after each
 * successful registration, so changes made elsewhere don't show by themselves.
 */
import { useEffect, useState } from 'react';
import type { RegisteredTask } from '@/platform/backgroundTasks';
import { showSystemAlert } from '@/platform/systemAlert';
import { BackgroundTasking } from '@/stores/BackgroundTasking';
import { Button } from '@/ui/components/controls/Button';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { BodyBold, BodySmallNormal, CaptionNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { DebugRow } from '../DebugRow';
import { LoraText } from '../LoraText';
import { unlabelled } from '../unlabelled';

/** Nothing else registers the tasks, so this decides how often the system runs them, also after the app has ended. */
export function BackgroundTaskingSection() {
  const [tasks, setTasks] = useState<readonly RegisteredTask[]>([]);
  // Kept as text, since that is what the input works with, and turned into a number only on
  // registering. It starts at 600 minutes, ten hours, whatever interval the listed tasks have.
  const [minutes, setMinutes] = useState('600');
  // A failed read is ignored and leaves the list empty. The void keeps the promise from being
  // returned, as React takes a returned value for a cleanup function.
  useEffect(() => void BackgroundTasking.getRegisteredTasks().then(setTasks, () => undefined), []);

  const register = async () => {
    try {
      // The scheduler decides which intervals it takes.
      await BackgroundTasking.reregisterAllBackgroundTasks(Number(minutes));
      // Read back from the system, so the list shows what was really registered and not what was
      // asked for.
      setTasks(await BackgroundTasking.getRegisteredTasks());
    } catch (error) {
      // A failure of either call ends here: the list stays as it was, the details go to the
      // console, and the tester sees an alert.
      console.error(error);
      showSystemAlert('Something wrong');
    }
  };
  return (
    <DashedBox>
      <LoraText>Background Tasking</LoraText>
      <BodyBold>Registered tasks</BodyBold>
      {tasks.map(({ taskName, options }) => (
        <DebugRow key={taskName}>
          <BodySmallNormal style={{ flexShrink: 1 }}>{taskName}</BodySmallNormal>
          <BodySmallNormal>interval: {options.minimumInterval}min</BodySmallNormal>
        </DebugRow>
      ))}
      <Button title="Refresh" numberOfLines={2} onPress={register} />
      <BodyBold>Register task again</BodyBold>
      <DebugRow>
        <CaptionNormal style={{ flex: 1 }}>
          Type minimal interval in minutes that tasks should be registered with. Minimum 15
        </CaptionNormal>
        <TextInput
          accessibilityLabel="interval"
          keyboardType="numeric"
          value={minutes}
          onChangeText={setMinutes}
          containerStyle={{ width: 96 }}
          style={unlabelled}
        />
      </DebugRow>
      <Button title="Reregister with given interval" numberOfLines={2} onPress={register} />
    </DashedBox>
  );
}
