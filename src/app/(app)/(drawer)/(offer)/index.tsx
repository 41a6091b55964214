export { HomeScreen as default } from '@/screens/catalogue/home/HomeScreen';
