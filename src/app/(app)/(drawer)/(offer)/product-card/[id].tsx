export { ProductCardScreen as default } from '@/screens/catalogue/productCard/ProductCardScreen';
