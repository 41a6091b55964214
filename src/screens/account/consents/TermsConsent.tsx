import { Link } from 'expo-router';
import { t } from '@/i18n/t';
import { type ConsentProps, ConsentRow } from './ConsentRow';
import { inlineLinkStyle } from './inlineLinkStyle';

interface TermsConsentProps extends ConsentProps {
  showError?: boolean;
}

export const TermsConsent = ({ showError, ...consent }: TermsConsentProps) => (
  <ConsentRow
    {...consent}
    hasError={showError}
    accessibilityLabel={t(`signUp:acceptTermsCheckbox.accessibilityLabel.${consent.checked ? 'checked' : 'unchecked'}`)}
  >
    {t('signUp:acceptTerms.text')}{' '}
    <Link href="/terms" style={inlineLinkStyle}>
      {t('signUp:termsButton.text')}
    </Link>{' '}
    {t('signUp:and.text')}{' '}
    <Link href="/terms/privacy-policy" style={inlineLinkStyle}>
      {t('signUp:privacyPolicyButton.text')}
    </Link>{' '}
    {t('signUp:shop.text')}
  </ConsentRow>
);
