import type { pages as english } from '../en/pages';
import { hosts } from '../hosts';
import type { Translation } from '../Translation';

export const pages: Translation<'fr', typeof english> = {
  privacyPolicy: {
    'header.title': 'Confidentialité',
    'webview.uri': `https://${hosts.international}/fr/privacy-policy-quillmerego`,
  },
  terms: {
    'header.title': 'Conditions générales',
    'webview.uri': `https://${hosts.international}/fr/terms-use-quillmerego`,
  },
  customerService: {
    'header.title': 'Aide',
    'webview.uri': `https://${hosts.international}/fr/faq-quillmerego`,
  },
  about: {
    'header.title': 'Contact',
    'webview.uri': `https://${hosts.international}/fr/contact-quillmerego`,
  },
};
