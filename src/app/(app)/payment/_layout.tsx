import { deferredScreen } from '@/screens/deferred/deferredScreen';

export const unstable_settings = { initialRouteName: 'delay-confirmation' };

export default deferredScreen('PaymentStack');
