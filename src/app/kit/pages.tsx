import { Redirect } from 'expo-router';
import type * as Gallery from '@/screens/kitGallery/pages/PageGallery';

// For the development build only, as its neighbour.
const PageGallery = __DEV__ ? (require('@/screens/kitGallery/pages/PageGallery') as typeof Gallery).PageGallery : null;

export default function KitPagesRoute() {
  return PageGallery ? <PageGallery /> : <Redirect href="/" />;
}
