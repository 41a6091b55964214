import type { ReactNode } from 'react';
import { type GestureResponderEvent, Pressable } from 'react-native';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';

interface SlideCardProps {
  index: number;
  /** As it stands at the slide; empty where none does. */
  caption: string;
  onPress: (event: GestureResponderEvent) => void;
  children: ReactNode;
}

/** Opens a slide when it is tapped beside its photos and texts, which take their own taps. */
export function SlideCard({ index, caption, onPress, children }: SlideCardProps) {
  const { drag } = useStores().editorStore;
  return (
    <Pressable
      testID="SlideCard"
      // The photos inside must stay within reach of screen readers.
      accessible={false}
      role="group"
      aria-label={caption || `${t('slideEditor:header.title')} ${index + 1}`}
      onPress={(event) => {
        // A tap beside the slots puts a photo back that is being carried.
        if (drag.isOn) drag.cancel();
        else onPress(event);
      }}
    >
      {children}
    </Pressable>
  );
}
