import { t } from '@/i18n/t';
import { WebScreen } from '../WebScreen';

// Pages of the brand's web site. Their addresses are texts, so they follow the language and the brand.
export const AboutScreen = () => <WebScreen uri={t('about:webview.uri')} />;
export const CustomerServiceScreen = () => <WebScreen uri={t('customerService:webview.uri')} />;
export const TermsScreen = () => <WebScreen uri={t('terms:webview.uri')} />;
export const PrivacyPolicyScreen = () => <WebScreen uri={t('privacyPolicy:webview.uri')} />;
