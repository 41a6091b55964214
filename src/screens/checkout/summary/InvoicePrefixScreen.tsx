export { NotThereYetScreen as InvoicePrefixScreen } from '@/screens/shell/NotThereYetScreen';
