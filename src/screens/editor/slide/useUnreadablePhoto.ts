import { useEffect, useRef, useState } from 'react';
import type { ImageSlot } from '@/editor/presentation/ImageSlot';
import { log } from '@/services/errorTracking/log';
import { useStores } from '@/stores/useStores';
import { isPhotoGone } from './isPhotoGone';

/** In milliseconds; each further pause is twice as long. */
const firstPause = 1000;
/** The last one comes after a minute. Later the photo is asked for again when its slide is drawn anew. */
const mostAttempts = 6;

interface PictureAttempts {
  /** Changes with each try. */
  readonly attempt: number;
  readonly onError: (event: object) => void;
  /** At once, for a reason to hope. */
  readonly tryAgain: () => void;
}

/**
 * For a picture that can't be shown. A photo that was deleted on the phone leaves the project; every other one stays and
 * is tried again: memory may be short, or the file still in the cloud.
 */
export function useUnreadablePhoto(imageSlot: ImageSlot): PictureAttempts {
  const { editorStore } = useStores();
  const [attempt, setAttempt] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onError = (event: object) => {
    const { source, photo } = imageSlot;
    if (!source || attempt >= mostAttempts) return;
    const error = 'nativeEvent' in event ? event.nativeEvent : event;
    const check = async () => {
      // A theme's own pictures come from the server.
      if (!photo || !(await isPhotoGone(photo.id))) return setAttempt((last) => last + 1);
      log.v('ImageSlotUI - Image is being removed due to error when loading', { sourceId: source.id, error });
      editorStore.presentation?.removeDevicePhotoAndClearAllUnreachable(source.id);
    };
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void check(), firstPause * 2 ** attempt);
  };
  const tryAgain = () => {
    clearTimeout(timer.current);
    // The count begins anew.
    setAttempt((last) => (last === 0 ? 1 : 0));
  };
  return { attempt, onError, tryAgain };
}
