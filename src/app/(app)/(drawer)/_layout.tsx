export { DrawerLayout as default } from '@/screens/shell/drawer/DrawerLayout';

export const unstable_settings = { initialRouteName: '(offer)' };
