export { UpdateRecommendedScreen as default } from '@/screens/shell/update/UpdateRecommendedScreen';
