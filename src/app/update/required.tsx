export { UpdateRequiredScreen as default } from '@/screens/shell/update/UpdateRequiredScreen';
