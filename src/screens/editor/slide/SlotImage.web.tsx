import { use } from 'react';
import { ImageErrorReporter } from '@/ui/components/pictures/ImageErrorReporter';
import { Picture } from '@/ui/components/pictures/Picture';
import type { SlotImageProps } from './SlotImage';

/** The bare element, for the same reason as `Box`. */
export function SlotImage({ uri, smallUri, onError, tryAgain }: SlotImageProps) {
  const report = use(ImageErrorReporter);
  return (
    <Picture
      key={uri}
      address={uri}
      standIn={smallUri}
      contentFit="cover"
      placeholderContentFit="cover"
      tryAgain={tryAgain}
      onError={(event) => {
        report({ source: { uri }, displayOptimization: 'list', testID: undefined, error: event.error });
        onError(event);
      }}
    />
  );
}
