export { NotThereYetScreen as CartSummaryScreen } from '@/screens/shell/NotThereYetScreen';
