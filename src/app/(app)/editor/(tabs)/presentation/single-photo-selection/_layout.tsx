import { deferredScreen } from '@/screens/deferred/deferredScreen';

export default deferredScreen('SinglePhotoSelectionStack');

export const unstable_settings = { initialRouteName: 'index' };
