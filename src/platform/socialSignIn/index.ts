import { reportToVendorSink } from '@/platform/vendorSink';
import { chooseOutcome } from './chooseOutcome';
import { type AppleSignIn, type FacebookSignIn, type GoogleSignIn, SocialSignInErrorCode } from './types';

export { SocialSignInErrorCode } from './types';
export type { AppleCredential, AppleSignIn, FacebookSignIn, GoogleSignIn, GoogleSignInResult } from './types';

// None of the three services is linked in. A small sheet lets the tester choose what happens; the local back
// end takes the e-mail address in place of the service's token, and refuses a token without one.
const tokens = { success: 'anna@example.com', refusal: 'refused' } as const;

const report = (operation: string, data?: unknown) => reportToVendorSink('social-sign-in', operation, data);

let facebookToken: string | null = null;

export const facebookSignIn: FacebookSignIn = {
  initialize: (appId) => report('facebook-init', { appId }),
  async logIn(permissions, loginTracking) {
    report('facebook-log-in', { permissions, loginTracking });
    const outcome = await chooseOutcome('Facebook');
    facebookToken = outcome === 'cancel' ? null : tokens[outcome];
    return { isCancelled: outcome === 'cancel' };
  },
  getAccessToken: () => Promise.resolve(facebookToken),
  logOut: () => void (facebookToken = null),
};

export const googleSignIn: GoogleSignIn = {
  hasPlayServices: () => Promise.resolve(true),
  configure: (options) => report('google-configure', options),
  async signIn() {
    const outcome = await chooseOutcome('Google');
    return outcome === 'cancel' ? { type: 'cancelled' } : { type: 'success', idToken: tokens[outcome] };
  },
  signOut: () => Promise.resolve(),
};

export const appleSignIn: AppleSignIn = {
  isAvailable: () => Promise.resolve(true),
  async signIn() {
    const outcome = await chooseOutcome('Apple');
    if (outcome === 'cancel') {
      throw Object.assign(new Error('The sign-in was cancelled.'), {
        code: SocialSignInErrorCode.APPLE_REQUEST_CANCELED,
      });
    }
    return { identityToken: tokens[outcome], givenName: 'Anna', familyName: null };
  },
};
