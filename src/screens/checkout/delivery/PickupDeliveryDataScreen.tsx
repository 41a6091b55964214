export { NotThereYetScreen as PickupDeliveryDataScreen } from '@/screens/shell/NotThereYetScreen';
