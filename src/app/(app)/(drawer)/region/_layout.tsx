export { RegionStack as default } from '@/screens/shell/pages/sectionStacks';

// Below a confirmation that is opened by its address.
export const unstable_settings = { initialRouteName: 'index' };
