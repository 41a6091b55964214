/*
 * Switches the display of important bounding boxes in the config store. The switch keeps no state
 * of its own, so it moves only because the observer renders again when the store's value changes.
 */
import { observer } from 'mobx-react-lite';
import { useStores } from '@/stores/useStores';
import { DashedBox } from '../DashedBox';
import { DebugSwitch } from '../DebugSwitch';
import { LoraText } from '../LoraText';

export const CropperSettingsSection = observer(function CropperSettingsSection() {
  const { configStore } = useStores();
  return (
    <DashedBox>
      <LoraText>Cropper Settings</LoraText>
      <DebugSwitch
        label="Show important bounding boxes"
        value={configStore.showImportantBoundingBoxes}
        onValueChange={(isOn) => configStore.setShowImportantBoundingBoxes(isOn)}
      />
    </DashedBox>
  );
});
