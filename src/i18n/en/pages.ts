import { sites } from '../sites';

export const pages = {
  privacyPolicy: {
    'header.title': 'Privacy Policy',
    'webview.uri': `${sites.unitedKingdom}/privacy-policy`,
  },
  terms: {
    'header.title': 'Terms of Service',
    'webview.uri': `${sites.unitedKingdom}/terms`,
  },
  customerService: {
    'header.title': 'Customer Service',
    'webview.uri': `${sites.unitedKingdom}/support`,
  },
  about: {
    'header.title': 'About',
    'webview.uri': `${sites.unitedKingdom}/about`,
  },
} as const;
