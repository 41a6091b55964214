import { deferredScreen } from '@/screens/deferred/deferredScreen';

export default deferredScreen('PresentationStack');

export const unstable_settings = { initialRouteName: 'index' };
