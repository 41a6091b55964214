import { deferredScreen } from '@/screens/deferred/deferredScreen';

export default deferredScreen('CloseEditorConfirmationScreen');
