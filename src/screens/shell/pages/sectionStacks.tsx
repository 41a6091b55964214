import { t } from '@/i18n/t';
import { SectionStack } from '../SectionStack';

export const AboutStack = () => <SectionStack title={t('about:header.title')} />;
export const CustomerServiceStack = () => <SectionStack title={t('customerService:header.title')} />;

// Sections that are still to be built.
export const AutoCreationStack = () => <SectionStack title={t('autoCreation:header.title')} />;
export const CartStack = () => <SectionStack title={t('cart:header.title')} />;
export const MessagesStack = () => <SectionStack title={t('messages:header.title')} />;
export const MyProjectsStack = () => <SectionStack title={t('projectManagement:header.title')} />;
export const ProfileStack = () => <SectionStack title={t('profile:header.title')} />;
export const PurchasesStack = () => <SectionStack title={t('purchases:header.title')} />;
export const RegionStack = () => <SectionStack title={t('region:header.title')} />;
