import type { pages as english } from '../en/pages';
import { hosts } from '../hosts';
import type { Translation } from '../Translation';

export const pages: Translation<'de', typeof english> = {
  privacyPolicy: {
    'header.title': 'Datenschutzerklärung',
    'webview.uri': `https://${hosts.international}/de/datenschutz-quillmerego`,
  },
  terms: {
    'header.title': 'AGB',
    'webview.uri': `https://${hosts.international}/de/nutzungsbedingungen-quillmerego`,
  },
  customerService: {
    'header.title': 'Hilfe',
    'webview.uri': `https://${hosts.international}/de/hilfe-quillmerego`,
  },
  about: {
    'header.title': 'Kontakt',
    'webview.uri': `https://${hosts.international}/de/kontakt-quillmerego`,
  },
};
