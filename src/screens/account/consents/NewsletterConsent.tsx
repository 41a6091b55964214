import { useState } from 'react';
import { Text } from 'react-native';
import { t } from '@/i18n/t';
import { type ConsentProps, ConsentRow } from './ConsentRow';
import { inlineLinkStyle } from './inlineLinkStyle';

/** The consent is long: two toggles in it open the rest, one after the other. */
export function NewsletterConsent(consent: ConsentProps) {
  const [isExpanded, setExpanded] = useState(false);
  const [isPartTwoExpanded, setPartTwoExpanded] = useState(false);
  return (
    <ConsentRow
      {...consent}
      accessibilityLabel={t(
        `signUp:acceptNewsletterCheckbox.accessibilityLabel.${consent.checked ? 'checked' : 'unchecked'}`,
      )}
    >
      {t('signUp:acceptNewsletter.text')}{' '}
      <Text
        role="button"
        aria-expanded={isExpanded}
        accessibilityLabel={t('signUp:acceptNewsletterExpandButton.accessibilityLabel')}
        onPress={() => setExpanded(!isExpanded)}
        style={inlineLinkStyle}
      >
        {t('signUp:acceptNewsletterExpandButton.text')}
      </Text>
      {isExpanded ? (
        <>
          {' '}
          {t('signUp:acceptNewsletterExpanded.text')}{' '}
          <Text
            role="button"
            aria-expanded={isPartTwoExpanded}
            accessibilityLabel={t('signUp:acceptNewsletterExpandButtonPartTwo.accessibilityLabel')}
            onPress={() => setPartTwoExpanded(!isPartTwoExpanded)}
            style={inlineLinkStyle}
          >
            {t('signUp:acceptNewsletterExpandButtonPartTwo.text')}
          </Text>
          {isPartTwoExpanded ? ` ${t('signUp:acceptNewsletterExpandedPartTwo.text')}` : null}
        </>
      ) : null}
    </ConsentRow>
  );
}
