import { LoadingState } from '@/common/LoadingState';
import type { TextKey } from '@/i18n/t';
import { SocialSignInErrorCode } from '@/platform/socialSignIn';

export type SignInProvider = 'facebook' | 'google' | 'apple';

/** What an error thrown by a sign-in provider means for the person and for the error tracking. */
export interface ProviderFailure {
  readonly state: LoadingState;
  readonly toast?: { readonly type: 'warning' | 'error'; readonly text: TextKey };
  readonly report?: 'error' | 'warning';
  readonly code?: unknown;
}

export const cancelled = {
  state: LoadingState.DONE,
  toast: { type: 'warning', text: 'signIn:loginCancelledError.text' },
} as const satisfies ProviderFailure;

const known: Record<SignInProvider, ReadonlyMap<unknown, ProviderFailure>> = {
  facebook: new Map(),
  google: new Map<unknown, ProviderFailure>([
    [SocialSignInErrorCode.GOOGLE_SIGN_IN_CANCELLED, cancelled],
    // The sign-in that is already open ends the state.
    [SocialSignInErrorCode.GOOGLE_IN_PROGRESS, { state: LoadingState.LOADING }],
    [
      SocialSignInErrorCode.GOOGLE_PLAY_SERVICES_NOT_AVAILABLE,
      { state: LoadingState.ERROR, toast: { type: 'error', text: 'signIn:googleServicesUnavailableError.text' } },
    ],
  ]),
  apple: new Map<unknown, ProviderFailure>([[SocialSignInErrorCode.APPLE_REQUEST_CANCELED, cancelled]]),
};

export const isErrorWithCode = (error: unknown): error is { code: unknown } =>
  typeof error === 'object' && error !== null && Object.hasOwn(error, 'code');

export function getProviderFailure(provider: SignInProvider, error: unknown): ProviderFailure {
  const unexpected: ProviderFailure = {
    state: LoadingState.ERROR,
    toast: { type: 'error', text: 'defaultErrorMessage.text' },
    report: 'error',
  };
  if (provider === 'facebook' || !isErrorWithCode(error)) return unexpected;
  const { code } = error;
  return known[provider].get(code) ?? { ...unexpected, report: provider === 'google' ? 'warning' : 'error', code };
}
