import type { pages as english } from '../en/pages';
import { hosts } from '../hosts';
import type { Translation } from '../Translation';

export const pages: Translation<'cs', typeof english> = {
  privacyPolicy: {
    'header.title': 'Ochrana údajů',
    'webview.uri': `https://${hosts.international}/cz/ochrana-osobni-udaju-quillmerego`,
  },
  terms: {
    'header.title': 'Obchodní podmínky',
    'webview.uri': `https://${hosts.international}/cz/obchodni-podminky-quillmerego`,
  },
  customerService: {
    'header.title': 'Nápověda',
    'webview.uri': `https://${hosts.international}/cz/pomoc-quillmerego`,
  },
  about: {
    'header.title': 'Kontakt',
    'webview.uri': `https://${hosts.international}/cz/kontakt-quillmerego`,
  },
};
