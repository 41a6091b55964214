/*
 * Lets testers fill and empty the list of auto-creation propositions, with or without a
 * notification. The section observes the store, so the count and the state shown follow each
 * press.
 */
import { observer } from 'mobx-react-lite';
import { useTask } from '@/screens/account/useTask';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { DebugRow } from '../DebugRow';
import { LoraText } from '../LoraText';
import { addSampleProposition } from '../propositions/addSampleProposition';

export const AutoCreationSection = observer(function AutoCreationSection() {
  const { photoStore, services, smartStore } = useStores();
  const { autoCreation } = smartStore;
  const { syncedPhotos } = photoStore.sync;
  const run = useTask();

  // The ids are collected first, because removing propositions while walking through the same list
  // could skip some.
  const clear = () => {
    const ids = autoCreation.propositions.map(({ id }) => id);
    ids.forEach((id) => autoCreation.removeAutoCreationProposition(id));
  };
  // Returns the new proposition, or null after the message about too few photos has been shown.
  const add = () => addSampleProposition(autoCreation, syncedPhotos);
  // The notification needs the proposition that was just added, so nothing is announced when
  // adding was refused. The synced photos go along with it, from the same map that the sample was
  // made of.
  const addAndAnnounce = () => {
    const proposition = add();
    if (!proposition) return;
    run(() => services.localNotifications.triggerNotificationForNewProposition(proposition, syncedPhotos, true));
  };
  return (
    <DashedBox>
      <LoraText>AutoCreation Section</LoraText>
      <CaptionNormal>Current proposition size: {autoCreation.propositions.length}</CaptionNormal>
      <CaptionNormal>Current state: {autoCreation.autoCreationState}</CaptionNormal>
      <Button type="outline" title="Clear all propositions" numberOfLines={2} onPress={clear} />
      <DebugRow>
        <Button title="Add proposition" numberOfLines={2} onPress={add} style={{ flex: 1 }} />
        <Button
          title="Add proposition with notification"
          numberOfLines={2}
          onPress={addAndAnnounce}
          style={{ width: '50%' }}
        />
      </DebugRow>
    </DashedBox>
  );
});
