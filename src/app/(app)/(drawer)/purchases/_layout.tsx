export { PurchasesStack as default } from '@/screens/purchases/PurchasesStack';

// Below details that are opened by their address.
export const unstable_settings = { initialRouteName: 'index' };
