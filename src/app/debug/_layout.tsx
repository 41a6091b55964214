import { deferredScreen } from '@/screens/deferred/deferredScreen';

export default deferredScreen('DebugStack');

// Below the photo list that is opened by its address.
export const unstable_settings = { initialRouteName: 'index' };
