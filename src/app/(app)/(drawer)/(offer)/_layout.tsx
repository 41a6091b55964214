export { OfferStack as default } from '@/screens/catalogue/OfferStack';

// Going back ends at home, also from a screen that is opened by its address.
export const unstable_settings = { initialRouteName: 'index' };
