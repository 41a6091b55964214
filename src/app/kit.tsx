import { Redirect } from 'expo-router';
import type * as Gallery from '@/screens/kitGallery/KitGallery';

// Only the development build requires the gallery, so that the shipped app doesn't contain it.
const KitGallery = __DEV__ ? (require('@/screens/kitGallery/KitGallery') as typeof Gallery).KitGallery : null;

export default function KitRoute() {
  return KitGallery ? <KitGallery /> : <Redirect href="/" />;
}
