export { MessagesStack as default } from '@/screens/account/messages/MessagesStack';

// Below screens that are opened by their address.
export const unstable_settings = { initialRouteName: 'index' };
