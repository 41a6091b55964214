import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import type { EditorStore } from '@/editor/store/EditorStore';
import { log } from '@/services/errorTracking/log';
import { isPhotoGone } from './isPhotoGone';

/** For a photo that could not be shown. One that was deleted on the phone leaves the project. */
export async function removeGonePhoto(
  { source, photo }: ImageSlot,
  editorStore: Pick<EditorStore, 'presentation'>,
  event: object,
): Promise<void> {
  // A theme's own pictures come from the server.
  if (!source || !photo || !(await isPhotoGone(photo.id))) return;
  const error = 'nativeEvent' in event ? event.nativeEvent : event;
  log.v('ImageSlotUI - Image is being removed due to error when loading', { sourceId: source.id, error });
  editorStore.presentation?.removeDevicePhotoAndClearAllUnreachable(source.id);
}
