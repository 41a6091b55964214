import { deferredScreen } from '@/screens/deferred/deferredScreen';

export default deferredScreen('GalleryStack');

export const unstable_settings = { initialRouteName: 'index' };
