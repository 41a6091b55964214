import { deferredScreen } from '@/screens/deferred/deferredScreen';

export default deferredScreen('CartStack');

// Below steps that are opened by their address.
export const unstable_settings = { initialRouteName: 'index' };
