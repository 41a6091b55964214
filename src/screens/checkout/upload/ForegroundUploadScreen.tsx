export { NotThereYetScreen as ForegroundUploadScreen } from '@/screens/shell/NotThereYetScreen';
