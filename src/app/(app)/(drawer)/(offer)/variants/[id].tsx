export { VariantsScreen as default } from '@/screens/catalogue/variants/VariantsScreen';
