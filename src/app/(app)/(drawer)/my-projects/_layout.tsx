export { MyProjectsStack as default } from '@/screens/account/myProjects/MyProjectsStack';

// Below screens that are opened by their address.
export const unstable_settings = { initialRouteName: 'index' };
