import { hosts } from '../hosts';

export const pages = {
  privacyPolicy: {
    'header.title': 'Privacy Policy',
    'webview.uri': `https://${hosts.unitedKingdom}/privacy-policy`,
  },
  terms: {
    'header.title': 'Terms of Service',
    'webview.uri': `https://${hosts.unitedKingdom}/terms`,
  },
  customerService: {
    'header.title': 'Customer Service',
    'webview.uri': `https://${hosts.unitedKingdom}/support`,
  },
  about: {
    'header.title': 'About',
    'webview.uri': `https://${hosts.unitedKingdom}/about`,
  },
} as const;
