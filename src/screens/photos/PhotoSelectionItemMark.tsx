/*
 * Reads how often one photo is chosen and draws the mark with that number, or nothing at zero.
 */
import { observer } from 'mobx-react-lite';
import { useStores } from '@/stores/useStores';
import { PhotoMark } from './PhotoMark';

/** Lies over a chosen photo. */
export const PhotoSelectionItemMark = observer(function PhotoSelectionItemMark({ photoId }: { photoId: string }) {
  const count = useStores().photoStore.selection.getPhotoSelectionCount(photoId);
  return count > 0 ? <PhotoMark count={count} /> : null;
});
