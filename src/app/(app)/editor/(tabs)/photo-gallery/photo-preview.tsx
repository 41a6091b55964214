export { PhotoPreviewScreen as default } from '@/screens/photos/PhotoPreviewScreen';
