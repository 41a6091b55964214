/*
 * Lets testers forget when the photo permission screen was last seen.
 */
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { DebugRow } from '../DebugRow';
import { LoraText } from '../LoraText';

export function GalleryPermissionSection() {
  // Deletes only the stored time and leaves the permission itself alone. The title "Clear" says
  // little without the text beside it, so the button has a longer accessible name.
  const { storage } = useStores().services;
  return (
    <DashedBox>
      <LoraText>Gallery Permissions</LoraText>
      <CaptionNormal style={{ textAlign: 'center' }}>Project autocreation info in permission screen</CaptionNormal>
      <DebugRow>
        <CaptionNormal>{'Clear last time seen permission\nscreen on app start'}</CaptionNormal>
        <Button
          title="Clear"
          accessibilityLabel="Clear last time seen permission screen"
          onPress={() => storage.deleteLastPhotoPermissionsScreenSeenTime()}
          style={{ width: 'auto' }}
        />
      </DebugRow>
    </DashedBox>
  );
}
