export { NotThereYetScreen as UploadErrorScreen } from '@/screens/shell/NotThereYetScreen';
