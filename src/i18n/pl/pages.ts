import type { pages as english } from '../en/pages';
import { hosts } from '../hosts';
import type { Translation } from '../Translation';

export const pages: Translation<'pl', typeof english> = {
  privacyPolicy: {
    'header.title': 'Polityka prywatności',
    'webview.uri': `https://${hosts.poland}/polityka-prywatnosci-aplikacji-quillmerego`,
  },
  terms: {
    'header.title': 'Regulamin',
    'webview.uri': `https://${hosts.poland}/regulamin-aplikacji-quillmerego`,
  },
  customerService: {
    'header.title': 'Pomoc',
    'webview.uri': `https://${hosts.poland}/pomoc-quillmerego`,
  },
  about: {
    'header.title': 'O nas',
    'webview.uri': `https://${hosts.poland}/o-nas-quillmerego`,
  },
};
