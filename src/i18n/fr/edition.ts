import { account } from './account';
import { cart } from './cart';
import { delivery } from './delivery';
import { editor } from './editor';
import { offer } from './offer';
import { pages } from './pages';
import { payment } from './payment';
import { photos } from './photos';
import { profile } from './profile';
import { shell } from './shell';
import { slideEditors } from './slideEditors';

export const fr = {
  ...account,
  ...pages,
  ...shell,
  ...offer,
  ...photos,
  ...editor,
  ...slideEditors,
  ...cart,
  ...delivery,
  ...payment,
  ...profile,
};
