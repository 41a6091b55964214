import { flow, makeAutoObservable, observableRef, when } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { Utilities } from '@/common/Utilities';
import { wait } from '@/common/wait';
import { t } from '@/i18n/t';
import { reloadApp } from '@/platform/appReload';
import { device } from '@/platform/device';
import { otherPages } from '@/platform/otherPages';
import { appleSignIn, facebookSignIn, googleSignIn } from '@/platform/socialSignIn';
import { toast } from '@/platform/toast';
import { trackingPrompt } from '@/platform/trackingPrompt';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { ApiProblem, type ApiResponse } from '@/services/api/ApiResponse';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import { AuthToken } from '@/services/storage/AuthToken';
import { ProviderTokenSchema, SessionSchema, type TokenAnswer, TokenSchema } from './answers';
import { AuthErrorCode } from './AuthErrorCode';
import { cancelled, getProviderFailure, type ProviderFailure, type SignInProvider } from './providerFailure';

export interface AuthStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'analytics' | 'errorTracking'>;
  readonly configStore: { readonly appsFlyerId: string | null; readonly oneSignalSubscriptionId: string | null };
  readonly myProjectsStore: { readonly isEditingWithoutCopy: boolean; keepOpenProject(): Promise<unknown> };
  readonly isBackgroundRun: boolean;
}

interface SignOutOptions {
  /** Keeps a message about the reason for the next start. */
  readonly withMessage?: boolean;
  readonly userDoesNotExist?: boolean;
  readonly blockAppReload?: boolean;
}

type SignInMethod = 'email' | SignInProvider;

const waysIn = ['signIn', 'signUp', 'facebook', 'google', 'apple'] as const;

/** Of whoever can't get in. Any way that succeeds ends it. */
const trouble = 'sign-in';

/** How long it may take until a token that another page or a background run renewed is seen here, in milliseconds. */
const renewalElsewhere = 1000;

/** Who is signed in, as the pair of tokens that the shop back end issues. */
export class AuthStore {
  signInLoadingState: LoadingState = LoadingState.DONE;
  signUpLoadingState: LoadingState = LoadingState.DONE;
  resetPasswordLoadingState: LoadingState = LoadingState.DONE;
  facebookLoadingState: LoadingState = LoadingState.DONE;
  googleLoadingState: LoadingState = LoadingState.DONE;
  appleLoadingState: LoadingState = LoadingState.DONE;
  getTarnwellSessionIdLoadingState: LoadingState = LoadingState.DONE;
  /** Of the editor back end. It belongs to one sign-in; renewed tokens keep it. */
  sessionId: string | null = null;
  /** Set once a sign-out starts the app anew; this process is then about to end. */
  isRestartingApp = false;
  /** Since a sign-in expired over a project of which no copy is kept, until it shows whether its customer comes back. */
  isRestartPostponed = false;
  readonly services: AuthStoreOwner['services'];
  private _authToken: AuthToken | null = null;
  /** How often somebody has signed in or out. */
  private accountChanges = 0;

  constructor(readonly rootStore: AuthStoreOwner) {
    this.services = rootStore.services;
    makeAutoObservable<this, '_authToken' | 'accountChanges' | 'watchAccount' | 'signInWithProvider'>(
      this,
      {
        rootStore: false,
        services: false,
        _authToken: observableRef,
        accountChanges: false,
        watchAccount: false,
        signInWithProvider: false,
      },
      { autoBind: true },
    );
  }

  get authToken(): AuthToken | null {
    return this._authToken;
  }

  /** Stores the token too: from there every request takes it. */
  set authToken(token: AuthToken | null) {
    const { storage } = this.services;
    if (token) storage.saveAuthToken(token);
    else storage.deleteAuthToken();
    this._authToken = token;
  }

  get isSignedIn(): boolean {
    return this._authToken !== null;
  }

  // oxlint-disable-next-line require-yield -- start-up awaits every step as a flow
  init = flow(function* (this: AuthStore) {
    const { api, storage } = this.services;
    api.setup(this.refreshToken, storage);
    this._authToken = storage.getAuthToken();
    // Signing out is for the person in front of the screen, whom a background run doesn't know.
    if (this.rootStore.isBackgroundRun) return;
    ErrorHandler.signOutMethod = (options) => this.signOut(options);
    otherPages.onMessage('account', () => this.followAccount());
    otherPages.onMessage('expiry', () => this.followAccount({ withMessage: true }));
  });

  signIn = flow(function* (this: AuthStore, email: string, password: string) {
    return yield* runRequest({
      send: () => this.services.api.signIn({ email, password, ...this.vendorIds }),
      setState: (state) => (this.signInLoadingState = state),
      isWanted: this.watchAccount(),
      trouble,
      errorTracking: this.services.errorTracking,
      schema: TokenSchema,
      onSuccess: (data) => this.startSession(data, 'email', false),
      getProblemOptions: (code) => ({
        clientErrorMessage: t('signIn:wrongCredentialsError.text'),
        showToastOnUnexpectedError: true,
        sendExpectedErrorToTrackingService: code !== AuthErrorCode.USER_DOES_NOT_EXIST_OR_WRONG_PASSWORD,
      }),
    });
  });

  signUp = flow(function* (this: AuthStore, email: string, password: string, newsletter: boolean) {
    const { api } = this.services;
    return yield* runRequest({
      send: async () => {
        const response = await api.signUp({ email, password, newsletter, ...this.vendorIds });
        if (response.ok || response.data?.code !== AuthErrorCode.EMAIL_ALREADY_EXISTS) return response;
        // An earlier try may have made it, and only the answer got lost. Browsers also send again by themselves.
        const signIn = await api.signIn({ email, password, ...this.vendorIds });
        return signIn.problem === ApiProblem.CLIENT_ERROR ? response : signIn;
      },
      setState: (state) => (this.signUpLoadingState = state),
      isWanted: this.watchAccount(),
      trouble,
      errorTracking: this.services.errorTracking,
      schema: TokenSchema,
      onSuccess: (data) => this.startSession(data, 'email', true),
      getProblemOptions: (code) => ({
        clientErrorMessage: this.getErrorMessageFromCode(code),
        showToastOnUnexpectedError: true,
        sendExpectedErrorToTrackingService: code !== AuthErrorCode.EMAIL_ALREADY_EXISTS,
      }),
    });
  });

  resetPassword = flow(function* (this: AuthStore, email: string) {
    return yield* runRequest({
      send: () => this.services.api.resetPassword({ email }),
      setState: (state) => (this.resetPasswordLoadingState = state),
      trouble,
      errorTracking: this.services.errorTracking,
      getProblemOptions: (code) => ({
        clientErrorMessage: t('resetPassword:clientExistsError.text'),
        showToastOnUnexpectedError: true,
        sendExpectedErrorToTrackingService: code !== AuthErrorCode.USER_DOES_NOT_EXIST_OR_WRONG_PASSWORD,
      }),
    });
  });

  setResetPasswordLoadingState(state: LoadingState): void {
    this.resetPasswordLoadingState = state;
  }

  signInWithFacebook = flow(function* (this: AuthStore) {
    return yield* this.signInWithProvider('facebook', async () => {
      const { granted } = await trackingPrompt.getPermission();
      const { isCancelled } = await facebookSignIn.logIn(['public_profile', 'email'], granted ? 'enabled' : 'limited');
      if (isCancelled) return null;
      const access_token = (await facebookSignIn.getAccessToken()) ?? undefined;
      return this.services.api.signInWithFacebook({ access_token, ...this.vendorIds });
    });
  });

  signInWithGoogle = flow(function* (this: AuthStore) {
    return yield* this.signInWithProvider('google', async () => {
      const result = await googleSignIn.signIn();
      if (result.type !== 'success') return null;
      return this.services.api.signInWithGoogle({
        idToken: result.idToken ?? '',
        ...this.vendorIds,
        platform: 'android',
      });
    });
  });

  signInWithApple = flow(function* (this: AuthStore) {
    return yield* this.signInWithProvider('apple', async () => {
      const { identityToken, givenName, familyName } = await appleSignIn.signIn(['fullName', 'email']);
      return this.services.api.signInWithApple({
        identityToken: identityToken ?? undefined,
        firstName: givenName ?? undefined,
        lastName: familyName ?? undefined,
        ...this.vendorIds,
      });
    });
  });

  /** Tells whether somebody was signed in. */
  signOut({ withMessage, userDoesNotExist, blockAppReload }: SignOutOptions = {}): boolean {
    if (!this.isSignedIn) return false;
    const { storage, errorTracking, analytics } = this.services;
    this.callOffSignIns();
    if (withMessage) {
      const reason = userDoesNotExist ? 'accountHasBeenRemovedError.text' : 'expiredSessionError.text';
      storage.saveSignOutMessageToDisplay(t(reason));
    }
    this.signOutOfProviders();
    this.authToken = null;
    this.sessionId = null;
    errorTracking.signOutUser();
    analytics.signOut();
    const hasExpired = withMessage && !userDoesNotExist;
    otherPages.tell(hasExpired ? 'expiry' : 'account');
    if (hasExpired && this.rootStore.myProjectsStore.isEditingWithoutCopy) this.postponeRestart();
    else if (!blockAppReload) this.restartApp();
    return true;
  }

  /** For an account that has just arrived. */
  settleRestart(isSamePerson: boolean): void {
    if (!this.isRestartPostponed) return;
    this.isRestartPostponed = false;
    if (!isSamePerson) this.restartApp();
  }

  /**
   * Renews the stored token, which can be done only once. Other pages and background runs share it: they may
   * have renewed it, or signed out, while this answer was under way.
   */
  refreshToken = flow(function* (this: AuthStore) {
    const { api, storage, errorTracking } = this.services;
    const sent = storage.getAuthToken()?.refreshToken;
    if (!sent) return false;
    const isStillStored = () => storage.getAuthToken()?.refreshToken === sent;

    const response = yield* wait(api.refreshToken({ refreshToken: sent }));
    if (response.ok) {
      if (!TokenSchema.matches(response.data)) return false;
      if (isStillStored()) this.authToken = new AuthToken(response.data);
      return this.holdStoredToken();
    }

    if (response.status === 401 && isStillStored()) yield* wait(Utilities.sleep(renewalElsewhere));
    if (!isStillStored() && this.holdStoredToken()) return true;
    ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnExpectedError: false });
    return false;
  });

  getTarnwellSessionId = flow(function* (this: AuthStore) {
    if (this.sessionId || !this.isSignedIn) {
      this.getTarnwellSessionIdLoadingState = LoadingState.DONE;
      return this.sessionId;
    }
    yield* runRequest({
      send: () => this.services.api.getTarnwellSessionId(),
      setState: (state) => (this.getTarnwellSessionIdLoadingState = state),
      errorTracking: this.services.errorTracking,
      schema: SessionSchema,
      onSuccess: (data) => (this.sessionId = data?.sessionId ?? null),
      getProblemOptions: () => ({ showToastOnUnexpectedError: true, sendExpectedErrorToTrackingService: false }),
    });
    return this.sessionId;
  });

  /** For an editor back end that refuses the id: the next call asks for a new one. */
  forgetTarnwellSessionId(): void {
    this.sessionId = null;
  }

  trackProviderAnalyticsSigning = flow(function* (this: AuthStore, method: SignInMethod, isSignUp: boolean) {
    const { analytics, api, errorTracking } = this.services;
    if (isSignUp) analytics.signUp({ method });
    else analytics.signIn({ method });
    const response = yield* wait(
      api.updateUserAnalyticsSettings({
        ...this.vendorIds,
        osName: 'android',
        osVersion: device.osVersion,
        aie: analytics.advertisementIdentificationEnabled,
      }),
    );
    if (!response.ok) ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnExpectedError: false });
  });

  getErrorMessageFromCode(code: unknown): string {
    if (code === AuthErrorCode.EMAIL_ALREADY_EXISTS) return t('signUp:alreadyUsedCredentialsError.text');
    if (code === AuthErrorCode.PASSWORD_VALIDATION_FAILED) return t('signUp:passwordValidationError.text');
    return t('defaultErrorMessage.text');
  }

  private get vendorIds() {
    const { oneSignalSubscriptionId, appsFlyerId } = this.rootStore.configStore;
    return { oneSignalPlayerId: oneSignalSubscriptionId, appsFlyerId };
  }

  /** Tells whether the account is still the one, or the guest, that it is now. */
  private watchAccount(): () => boolean {
    const { accountChanges } = this;
    return () => accountChanges === this.accountChanges;
  }

  /** The form and each provider can be under way at once. Once one of them succeeds, nobody waits for the others. */
  private callOffSignIns(): void {
    this.accountChanges += 1;
    for (const way of waysIn) this[`${way}LoadingState`] = LoadingState.DONE;
  }

  private startSession(data: TokenAnswer, method: SignInMethod, isSignUp: boolean): void {
    this.callOffSignIns();
    this.authToken = new AuthToken(data);
    this.sessionId = null;
    // After a postponed restart it still asks to sign in.
    this.services.storage.deleteSignOutMessageToDisplay();
    otherPages.tell('account');
    this.trackProviderAnalyticsSigning(method, isSignUp).catch((error) => this.services.errorTracking.logError(error));
  }

  /** Every page sends the stored token, so one that still shows another account, or none, must not go on with it. */
  private followAccount(expiry?: SignOutOptions): void {
    const stored = this.services.storage.getAuthToken();
    if (stored?.refreshToken === this._authToken?.refreshToken) return;
    this.callOffSignIns();
    if (expiry && !stored) this.signOut(expiry);
    // Whose token it is gets asked when the person comes back to this page.
    else if (stored && this.isRestartPostponed) this._authToken = stored;
    else this.restartApp();
  }

  /** The open project's customer can sign in again and go on; its changes are nowhere else. */
  private postponeRestart(): void {
    if (this.isRestartPostponed) return;
    this.isRestartPostponed = true;
    const hasClosedSignedOut = () => !this.isSignedIn && !this.rootStore.myProjectsStore.isEditingWithoutCopy;
    when(
      () => !this.isRestartPostponed || hasClosedSignedOut(),
      () => this.settleRestart(false),
    );
  }

  private restartApp(): void {
    this.isRestartingApp = true;
    // Whoever was editing finds the project after the next sign-in.
    void this.rootStore.myProjectsStore.keepOpenProject();
    void reloadApp();
  }

  /** Takes over what another page or a run stored; tells whether there is a token. */
  private holdStoredToken(): boolean {
    const stored = this.services.storage.getAuthToken();
    if (stored) this._authToken = stored;
    return stored !== null;
  }

  /** Neither is waited for, and whatever they answer, the token goes. */
  private signOutOfProviders(): void {
    for (const signOut of [async () => facebookSignIn.logOut(), async () => googleSignIn.signOut()]) {
      signOut().catch((error) => this.services.errorTracking.logWarning(error));
    }
  }

  private handleProviderFailure(
    { state, toast: message, report, code }: ProviderFailure,
    error?: unknown,
  ): LoadingState {
    const { errorTracking } = this.services;
    const extra = code === undefined ? undefined : { code };
    if (report === 'error') errorTracking.logError(error, extra);
    if (report === 'warning') errorTracking.logWarning(error, extra);
    if (message) toast.show({ type: message.type, text1: t(message.text), trouble });
    return state;
  }

  /** `send` gives nothing when the person closed the provider's window. */
  private *signInWithProvider(provider: SignInProvider, send: () => Promise<ApiResponse | null>) {
    const { errorTracking } = this.services;
    const stateName = `${provider}LoadingState` as const;
    const isWanted = this.watchAccount();
    let state: LoadingState = LoadingState.DONE;
    this[stateName] = LoadingState.LOADING;
    try {
      const response = yield* wait(send());
      if (!isWanted()) return false;
      if (response?.ok) {
        const data = ProviderTokenSchema.read(response.data);
        this.startSession(data, provider, Boolean(data.registrationAction));
        toast.settle(trouble);
        return true;
      }
      state = response
        ? ErrorHandler.handleApiProblem(response, errorTracking, { showToastOnUnexpectedError: true, trouble })
        : this.handleProviderFailure(cancelled);
    } catch (error) {
      if (isWanted()) state = this.handleProviderFailure(getProviderFailure(provider, error), error);
    } finally {
      if (isWanted()) this[stateName] = state;
    }
    return false;
  }
}
