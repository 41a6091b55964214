export { PhotoSelectionScreen as default } from '@/screens/photos/PhotoSelectionScreen';
