import { hosts } from '../hosts';
import { newsletterScope } from './account';
import { pl } from './edition';

interface Brand {
  name: string;
  host: string;
  paths: { privacyPolicy: string; terms: string; help: string; about: string };
  /** Begins the newsletter consent. */
  newsletter: string;
}

/** The Polish texts with those that name the brand or lead to its pages changed to another brand's. */
const editionOf = ({ name, host, paths, newsletter }: Brand): typeof pl => ({
  ...pl,
  signIn: { ...pl.signIn, 'header.title': `Logowanie do ${name}` },
  signUp: {
    ...pl.signUp,
    'header.title': `Rejestracja w ${name}`,
    'acceptNewsletter.text': newsletter,
    'acceptNewsletterExpanded.text': newsletterScope(name),
  },
  privacyPolicy: { ...pl.privacyPolicy, 'webview.uri': `https://${host}${paths.privacyPolicy}` },
  terms: { ...pl.terms, 'webview.uri': `https://${host}${paths.terms}` },
  customerService: { ...pl.customerService, 'webview.uri': `https://${host}${paths.help}` },
  about: { ...pl.about, 'webview.uri': `https://${host}${paths.about}` },
  cart: { ...pl.cart, 'webOrdersSectionTitle.text': `Z ${host}: {{count}}` },
});

export const quillmere = pl;

export const dalvenport = editionOf({
  name: 'Dalvenport',
  host: hosts.dalvenport,
  paths: {
    privacyPolicy: '/polityka-prywatnosci-aplikacji-mobilnej',
    terms: '/regulamin-aplikacji-mobilnej',
    help: '/pomoc-apka',
    about: '/o-nas-apka',
  },
  newsletter: 'Dołączam do Klubu Dalvenport. Chcę otrzymywać',
});

export const ruskwell = editionOf({
  name: 'Ruskwell',
  host: hosts.ruskwell,
  paths: {
    privacyPolicy: '/polityka-prywatnosci-aplikacji-ruskwellgo',
    terms: '/regulamin-aplikacji-ruskwellgo',
    help: '/pomoc-ruskwellgo',
    about: '/o-nas-ruskwellgo',
  },
  newsletter: pl.signUp['acceptNewsletter.text'],
});
