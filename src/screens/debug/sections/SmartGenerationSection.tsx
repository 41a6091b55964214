import { observer } from 'mobx-react-lite';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { BodySmallNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { LoraText } from '../LoraText';

/** For the project that is open below the panel. */
export const SmartGenerationSection = observer(function SmartGenerationSection() {
  const { editorStore, smartStore } = useStores();
  const { thumbnailGeneration } = smartStore;
  if (!thumbnailGeneration.isThumbnailGeneratorAvailable) return null;
  return (
    <DashedBox>
      <LoraText>Smart Thumbnail Generator</LoraText>
      <BodySmallNormal style={{ textAlign: 'center' }}>
        Thumbnail generation for use in Cross-Selling and Auto-Creation
      </BodySmallNormal>
      <BodySmallNormal>Product type: {editorStore.productFamily?.productType}</BodySmallNormal>
      <BodySmallNormal>Product name: {editorStore.product?.displayName}</BodySmallNormal>
      {thumbnailGeneration.isGeneratorInjected ? (
        <>
          <Button title="Save thumbnail" onPress={() => void thumbnailGeneration.saveThumbnail()} />
          <Button title="Save image slots data" onPress={() => void thumbnailGeneration.saveImageSlotPositionData()} />
        </>
      ) : (
        <Button
          title="Inject Thumbnail Generator To Editor"
          onPress={() => thumbnailGeneration.injectThumbnailGeneratorToEditor()}
        />
      )}
    </DashedBox>
  );
});
