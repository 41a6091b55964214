/*
 * Draws a slot's photo in the browser and asks for it again after a failure.
 */
import { use } from 'react';
import { ImageErrorReporter } from '@/ui/components/pictures/ImageErrorReporter';
import { Picture } from '@/ui/components/pictures/Picture';
import { usePictureAttempts } from '@/ui/components/pictures/usePictureAttempts';
import type { SlotImageProps } from './SlotImage';

/** The bare element, for the same reason as `Box`. */
export function SlotImage({ uri, smallUri, ground, onError }: SlotImageProps) {
  const report = use(ImageErrorReporter);
  // `attempt` is part of the key below, so a new attempt mounts a fresh element, which loads the
  // same address again.
  const { attempt, fail } = usePictureAttempts(uri);
  return (
    <Picture
      key={`${attempt} ${uri}`}
      address={uri}
      standIn={smallUri}
      ground={ground}
      contentFit="cover"
      placeholderContentFit="cover"
      onError={(event) => {
        fail();
        // Only the first failure of an address is reported, while `onError` hears of each.
        // `attempt` is the value of this render, so calling `fail` before doesn't change the
        // check.
        if (!attempt) report({ source: { uri }, displayOptimization: 'list', testID: undefined, error: event.error });
        onError(event);
      }}
    />
  );
}
