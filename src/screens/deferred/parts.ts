// What the app can do without until its first screen stands. A browser loads all of it as one file: the bundler
// would put whatever two such files share into the first one.
export { ResetPasswordScreen } from '../account/auth/ResetPasswordScreen';
export { ResetPasswordSuccessScreen } from '../account/auth/ResetPasswordSuccessScreen';
export { SignInScreen } from '../account/auth/SignInScreen';
export { SignUpScreen } from '../account/auth/SignUpScreen';
export { ChangeRegionConfirmationScreen } from '../account/region/ChangeRegionConfirmationScreen';
export { RegionsScreen } from '../account/region/RegionsScreen';
export { CampaignScreen } from '../catalogue/campaign/CampaignScreen';
export { CategoryScreen } from '../catalogue/category/CategoryScreen';
export { PromoSlidesCarousel } from '../catalogue/home/PromoSlidesCarousel';
export { ProductCardScreen } from '../catalogue/productCard/ProductCardScreen';
export { VariantsScreen } from '../catalogue/variants/VariantsScreen';
export { ImageEditorDismissConfirmationScreen } from '@/screens/editor/crop/ImageEditorDismissConfirmationScreen';
export { ImageEditorScreen } from '@/screens/editor/crop/ImageEditorScreen';
export { GalleryStack } from '../photos/GalleryStack';
export { PhotoGalleryScreen } from '../photos/PhotoGalleryScreen';
export { PhotoPreviewScreen } from '../photos/PhotoPreviewScreen';
export { PhotoSelectionScreen } from '../photos/PhotoSelectionScreen';
export { NotThereYetScreen } from '../shell/NotThereYetScreen';
export { AboutScreen, CustomerServiceScreen, PrivacyPolicyScreen, TermsScreen } from '../shell/pages/pageScreens';
export { ToastHost } from '@/ui/components/displays/ToastHost';
