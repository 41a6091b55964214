import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CustomImage } from '@/ui/components/pictures/CustomImage';

export interface SlotImageProps {
  uri: string;
  /** A smaller picture that is at hand while a large one takes a moment. */
  smallUri?: string;
  /** Fills the frame until the photo is there: parts of it may be transparent, and show what lies below. */
  ground: string;
  /** For each time that the photo can't be shown. It is asked for again. */
  onError: (event: object) => void;
}

/** A photo that fills its frame. */
export function SlotImage({ uri, smallUri, ground, onError }: SlotImageProps) {
  const [isThere, setIsThere] = useState(false);
  return (
    <CustomImage
      source={{ uri }}
      placeholder={smallUri ? { uri: smallUri } : undefined}
      displayOptimization="list"
      onLoad={() => setIsThere(true)}
      onError={onError}
      style={[StyleSheet.absoluteFill, !isThere && { backgroundColor: ground }]}
    />
  );
}
