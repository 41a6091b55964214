export { AppLayout as default } from '@/screens/shell/AppLayout';

// Below a screen that is opened by its address, so that closing it leads somewhere.
export const unstable_settings = { initialRouteName: '(drawer)' };
