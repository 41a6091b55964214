export { NotThereYetScreen as default } from '@/screens/shell/NotThereYetScreen';
