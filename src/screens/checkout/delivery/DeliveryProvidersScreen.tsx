export { NotThereYetScreen as DeliveryProvidersScreen } from '@/screens/shell/NotThereYetScreen';
