export { GalleryStack as default } from '@/screens/photos/GalleryStack';

export const unstable_settings = { initialRouteName: 'index' };
