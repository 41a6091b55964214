import { useSegments } from 'expo-router';

/** The gallery's screens serve two stacks: this one picks one photo for the chosen slot of the editor. */
export const useIsSinglePhotoSelection = (): boolean =>
  (useSegments() as readonly string[]).includes('single-photo-selection');

export const galleryPath = (isSingle: boolean) =>
  isSingle ? '/editor/presentation/single-photo-selection' : '/editor/photo-gallery';
