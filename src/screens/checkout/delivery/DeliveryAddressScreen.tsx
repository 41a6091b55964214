export { NotThereYetScreen as DeliveryAddressScreen } from '@/screens/shell/NotThereYetScreen';
