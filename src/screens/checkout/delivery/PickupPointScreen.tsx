export { NotThereYetScreen as PickupPointScreen } from '@/screens/shell/NotThereYetScreen';
