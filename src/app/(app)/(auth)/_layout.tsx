export { AuthStack as default } from '@/screens/account/auth/AuthStack';

// Below a screen that is opened by its address.
export const unstable_settings = { initialRouteName: 'sign-in' };
