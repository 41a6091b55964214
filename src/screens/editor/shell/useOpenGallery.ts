import { useNavigation } from 'expo-router';

/** Leads from the pages of the open project to its photos, to the album that was open last. */
export function useOpenGallery(): () => void {
  const navigation = useNavigation<{ navigate(tab: string): void }>();
  return () => navigation.navigate('photo-gallery');
}
