/** Errors of the three services carry one of these, or a code of their own, as `code`. */
export const SocialSignInErrorCode = {
  GOOGLE_SIGN_IN_CANCELLED: 'SIGN_IN_CANCELLED',
  GOOGLE_IN_PROGRESS: 'IN_PROGRESS',
  GOOGLE_PLAY_SERVICES_NOT_AVAILABLE: 'PLAY_SERVICES_NOT_AVAILABLE',
  APPLE_REQUEST_CANCELED: 'ERR_REQUEST_CANCELED',
} as const;

export interface FacebookSignIn {
  initialize(appId: string, clientToken: string): void;
  logIn(
    permissions: readonly string[],
    loginTracking: 'enabled' | 'limited',
  ): Promise<{ readonly isCancelled: boolean }>;
  getAccessToken(): Promise<string | null>;
  logOut(): void;
}

export type GoogleSignInResult =
  | { readonly type: 'success'; readonly idToken: string | null }
  | { readonly type: 'cancelled' };

export interface GoogleSignIn {
  /** Offers no update of the services. */
  hasPlayServices(): Promise<boolean>;
  configure(options: { readonly webClientId: string }): void;
  signIn(): Promise<GoogleSignInResult>;
  signOut(): Promise<void>;
}

export interface AppleCredential {
  readonly identityToken: string | null;
  readonly givenName: string | null;
  readonly familyName: string | null;
}

export interface AppleSignIn {
  isAvailable(): Promise<boolean>;
  /** Throws with the code `APPLE_REQUEST_CANCELED` when the person closes it. */
  signIn(scopes: readonly ('fullName' | 'email')[]): Promise<AppleCredential>;
}
