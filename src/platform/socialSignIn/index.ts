import { askTester } from '@/platform/testerChoice';
import { reportToVendorSink } from '@/platform/vendorSink';
import { type AppleSignIn, type FacebookSignIn, type GoogleSignIn, SocialSignInErrorCode } from './types';

export { SocialSignInErrorCode } from './types';
export type { AppleCredential, AppleSignIn, FacebookSignIn, GoogleSignIn, GoogleSignInResult } from './types';

// None of the three services is linked in. The local back end takes an e-mail address in place of the service's
// token, and refuses a token without one.
const tokens = { success: 'anna@example.com', refusal: 'refused' } as const;

/** Null when the person closes the service's sheet. */
async function askForToken(service: string): Promise<string | null> {
  const answer = await askTester(`${service} sign-in`, { success: 'Sign in', refusal: 'Refuse', cancel: 'Cancel' });
  return answer === null || answer === 'cancel' ? null : tokens[answer];
}

const report = (operation: string, data?: unknown) => reportToVendorSink('social-sign-in', operation, data);

let facebookToken: string | null = null;

export const facebookSignIn: FacebookSignIn = {
  initialize: (appId) => report('facebook-init', { appId }),
  async logIn(permissions, loginTracking) {
    report('facebook-log-in', { permissions, loginTracking });
    facebookToken = await askForToken('Facebook');
    return { isCancelled: facebookToken === null };
  },
  getAccessToken: () => Promise.resolve(facebookToken),
  logOut: () => void (facebookToken = null),
};

export const googleSignIn: GoogleSignIn = {
  hasPlayServices: () => Promise.resolve(true),
  configure: (options) => report('google-configure', options),
  async signIn() {
    const idToken = await askForToken('Google');
    return idToken === null ? { type: 'cancelled' } : { type: 'success', idToken };
  },
  signOut: () => Promise.resolve(),
};

export const appleSignIn: AppleSignIn = {
  isAvailable: () => Promise.resolve(true),
  async signIn() {
    const identityToken = await askForToken('Apple');
    if (identityToken === null) {
      throw Object.assign(new Error('The sign-in was cancelled.'), {
        code: SocialSignInErrorCode.APPLE_REQUEST_CANCELED,
      });
    }
    return { identityToken, givenName: 'Anna', familyName: null };
  },
};
