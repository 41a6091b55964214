export { TermsScreen as default } from '@/screens/shell/pages/pageScreens';
