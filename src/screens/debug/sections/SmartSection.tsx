import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { DebugRow } from '../DebugRow';
import { DebugSwitch } from '../DebugSwitch';
import { LoraText } from '../LoraText';
import { unlabelled } from '../unlabelled';

export const SmartSection = observer(function SmartSection() {
  const { configStore, services } = useStores();
  const { storage } = services;
  const [albumName, setAlbumName] = useState(() => storage.getDebugAlbumName());
  return (
    <DashedBox>
      <LoraText>Smart Section</LoraText>
      <DebugSwitch
        label="Show scoring in gallery"
        value={configStore.showPhotoScoring}
        onValueChange={(isOn) => configStore.setShowPhotoScoring(isOn)}
      />
      <DebugRow>
        <CaptionNormal style={{ flex: 1 }}>
          Displays photos from the provided album, along with their scores.
        </CaptionNormal>
        <TextInput
          accessibilityLabel="Album name"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="send"
          value={albumName}
          onChangeText={setAlbumName}
          onSubmitEditing={() => storage.saveDebugAlbumName(albumName)}
          containerStyle={{ flex: 1 }}
          style={unlabelled}
        />
      </DebugRow>
      <Button
        title="Go to the photo list"
        numberOfLines={2}
        onPress={() => router.navigate('/debug/smart-photo-list')}
      />
    </DashedBox>
  );
});
