import { reaction } from 'mobx';
import { useLayoutEffect, useState } from 'react';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';
import { BodyNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { LoraText } from '../LoraText';

/** In milliseconds. Each photo that is enriched changes the lists, which are made of all photos. */
const pauseBetweenReadings = 500;

export function PhotoSyncSection() {
  const figures = useSyncFigures();
  return (
    <DashedBox>
      <LoraText>Photo Sync Information</LoraText>
      {Object.entries(figures).map(([label, value]) => (
        <BodyNormal key={label} style={{ alignSelf: 'stretch' }}>
          {label}: {value}
        </BodyNormal>
      ))}
    </DashedBox>
  );
}

function useSyncFigures(): Partial<ReturnType<typeof readFigures>> {
  const stores = useStores();
  const [figures, setFigures] = useState({});
  // Before the first frame, so that the lines are there at once.
  useLayoutEffect(
    () => reaction(() => readFigures(stores), setFigures, { fireImmediately: true, delay: pauseBetweenReadings }),
    [stores],
  );
  return figures;
}

const readFigures = ({ services, photoStore: { sync } }: RootStore) => ({
  'Photos synced during background processing': services.storage.getNumberOfPhotosSavedDuringBackgroundProcessing(),
  'Photos with synced location count': sync.photosWithSyncedLocation.length,
  'Fully synced (with score) photos count': sync.fullySyncedPhotos.length,
  // Not observable: it is read whenever one of the others changes.
  'Queue size': sync.photosQueue.size(),
  'Syncing state': sync.syncingState,
});
