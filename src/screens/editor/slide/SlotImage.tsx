import { StyleSheet } from 'react-native';
import { CustomImage } from '@/ui/components/pictures/CustomImage';

export interface SlotImageProps {
  uri: string;
  /** A smaller picture that is at hand while a large one takes a moment. */
  smallUri?: string;
  /** For each time that the photo can't be shown. It is asked for again. */
  onError: (event: object) => void;
}

/** A photo that fills its frame. */
export const SlotImage = ({ uri, smallUri, onError }: SlotImageProps) => (
  <CustomImage
    source={{ uri }}
    placeholder={smallUri ? { uri: smallUri } : undefined}
    displayOptimization="list"
    onError={onError}
    style={StyleSheet.absoluteFill}
  />
);
