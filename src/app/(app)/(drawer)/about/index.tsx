export { AboutScreen as default } from '@/screens/shell/pages/pageScreens';
