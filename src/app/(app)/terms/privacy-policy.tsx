export { PrivacyPolicyScreen as default } from '@/screens/shell/pages/pageScreens';
