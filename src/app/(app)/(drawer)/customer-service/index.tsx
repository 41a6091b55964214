export { CustomerServiceScreen as default } from '@/screens/shell/pages/pageScreens';
