import type { pages as english } from '../en/pages';
import { hosts } from '../hosts';
import type { Translation } from '../Translation';

export const pages: Translation<'es', typeof english> = {
  privacyPolicy: {
    'header.title': 'Política de privacidad',
    'webview.uri': `https://${hosts.international}/es/politica-de-privacidad-quillmerego`,
  },
  terms: {
    'header.title': 'Condiciones de compra',
    'webview.uri': `https://${hosts.international}/es/condiciones-de-compra-quillmerego`,
  },
  customerService: {
    'header.title': 'Ayuda',
    'webview.uri': `https://${hosts.international}/es/centro-de-ayuda-quillmerego`,
  },
  about: {
    'header.title': 'Contacto',
    'webview.uri': `https://${hosts.international}/es/contacto-quillmerego`,
  },
};
