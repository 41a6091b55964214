export { PhotoGalleryScreen as default } from '@/screens/photos/PhotoGalleryScreen';
