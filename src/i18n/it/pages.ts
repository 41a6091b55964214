import type { pages as english } from '../en/pages';
import { hosts } from '../hosts';
import type { Translation } from '../Translation';

export const pages: Translation<'it', typeof english> = {
  privacyPolicy: {
    'header.title': 'Informativa privacy',
    'webview.uri': `https://${hosts.international}/it/informativa-sulla-privacy-quillmerego`,
  },
  terms: {
    'header.title': 'Termini e condizioni',
    'webview.uri': `https://${hosts.international}/it/termini-e-condizioni-quillmerego`,
  },
  customerService: {
    'header.title': 'Aiuto',
    'webview.uri': `https://${hosts.international}/it/aiuto-quillmerego`,
  },
  about: {
    'header.title': 'Contatti',
    'webview.uri': `https://${hosts.international}/it/servizio-clienti-quillmerego`,
  },
};
