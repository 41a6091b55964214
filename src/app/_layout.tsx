export { Root as default } from '@/screens/shell/Root';

export const unstable_settings = { initialRouteName: '(app)' };
