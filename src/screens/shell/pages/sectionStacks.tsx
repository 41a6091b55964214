import { t } from '@/i18n/t';
import { SectionStack } from '../SectionStack';

export const AboutStack = () => <SectionStack title={t('about:header.title')} />;
export const CustomerServiceStack = () => <SectionStack title={t('customerService:header.title')} />;

// Sections that are still to be built.
export const AutoCreationStack = () => <SectionStack title={t('drawer:autoCreationButton.title')} />;
export const CartStack = () => <SectionStack title={t('cart:header.title')} />;
export const MessagesStack = () => <SectionStack title={t('messages:header.title')} />;
export const MyProjectsStack = () => <SectionStack title={t('drawer:myProjectsButton.title')} />;
export const ProfileStack = () => <SectionStack title={t('drawer:profileButton.title')} />;
export const PurchasesStack = () => <SectionStack title={t('drawer:purchasesButton.title')} />;
export const RegionStack = () => <SectionStack title={t('region:header.title')} />;
