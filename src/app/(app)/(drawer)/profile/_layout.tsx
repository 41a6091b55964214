export { ProfileStack as default } from '@/screens/account/profile/ProfileStack';

// Below screens that are opened by their address.
export const unstable_settings = { initialRouteName: 'index' };
