export { NotThereYetScreen as SelectPickupPointScreen } from '@/screens/shell/NotThereYetScreen';
