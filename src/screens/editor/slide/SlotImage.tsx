import { StyleSheet } from 'react-native';
import { CustomImage } from '@/ui/components/pictures/CustomImage';

export interface SlotImageProps {
  uri: string;
  /** A smaller picture that is at hand while a large one takes a moment. */
  smallUri?: string;
  onError: (event: object) => void;
  /** Browsers call it when the network is back. */
  tryAgain: () => void;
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
