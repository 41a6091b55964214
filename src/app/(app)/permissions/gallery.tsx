export { GalleryPermissionsScreen as default } from '@/screens/photos/GalleryPermissionsScreen';
