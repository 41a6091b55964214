import { flow, makeAutoObservable, observableRef, observableShallow } from 'mobx';
import { createTurns } from '@/common/createTurns';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { type Infer, records } from '@/common/schema';
import { wait } from '@/common/wait';
import { t } from '@/i18n/t';
import { appState } from '@/platform/appState';
import type { AppServices } from '@/services/AppServices';
import { runRequest } from '@/services/api/runRequest';
import { Message, MessageSchema } from './Message';
import { User, UserSchema, type UserValues } from './User';

const MessagesSchema = records(MessageSchema).orNothing();

export interface UserStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'analytics' | 'errorTracking' | 'experiments'>;
  readonly authStore: {
    readonly isSignedIn: boolean;
    readonly isRestartPostponed: boolean;
    readonly signInLoadingState: LoadingState;
    readonly signUpLoadingState: LoadingState;
    signIn(email: string, password: string): Promise<boolean>;
    signUp(email: string, password: string, newsletter: boolean): Promise<boolean>;
    signOut(): boolean;
    settleRestart(isSamePerson: boolean): void;
  };
  readonly myProjectsStore: { loadProjectsFromStorage(): void };
  readonly isBackgroundRun: boolean;
  readonly lifetime: AbortSignal;
}

/** The signed-in person's account and their messages from the shop. */
export class UserStore {
  user: User | null = null;
  messages: Message[] = [];
  fetchUserLoadingState: LoadingState = LoadingState.DONE;
  signInAndFetchUserLoadingState: LoadingState = LoadingState.DONE;
  signUpAndFetchUserLoadingState: LoadingState = LoadingState.DONE;
  fetchMessagesLoadingState: LoadingState = LoadingState.DONE;
  updateUserLoadingState: LoadingState = LoadingState.DONE;
  toggleNewsletterLoadingState: LoadingState = LoadingState.DONE;
  removeAccountLoadingState: LoadingState = LoadingState.DONE;
  /** The account as the shop knew it last. What a form holds beyond that was entered on this device. */
  private lastKnown: UserValues = {};
  /** What was entered here and got lost on the way, or only the shop's answer to it. */
  private unconfirmed: UserValues = {};
  private readonly changeInTurn = createTurns();
  readonly services: UserStoreOwner['services'];
  readonly authStore: UserStoreOwner['authStore'];
  readonly myProjectsStore: UserStoreOwner['myProjectsStore'];

  constructor(readonly rootStore: UserStoreOwner) {
    this.services = rootStore.services;
    this.authStore = rootStore.authStore;
    this.myProjectsStore = rootStore.myProjectsStore;
    makeAutoObservable<this, 'enter' | 'lastKnown' | 'unconfirmed' | 'changeInTurn'>(
      this,
      {
        enter: false,
        lastKnown: false,
        unconfirmed: false,
        changeInTurn: false,
        rootStore: false,
        services: false,
        authStore: false,
        myProjectsStore: false,
        user: observableRef,
        messages: observableShallow,
      },
      { autoBind: true },
    );
    const { lifetime } = rootStore;
    const listener = appState.addListener((state) => {
      if (state === 'active') void this.fetchMissingUser();
    });
    lifetime.addEventListener('abort', () => listener.remove());
    // Only browsers tell that the connection is back.
    globalThis.addEventListener?.('online', () => void this.fetchMissingUser(), { signal: lifetime });
  }

  init = flow(function* (this: UserStore) {
    if (this.authStore.isSignedIn) yield* wait(this.fetchUser());
  });

  fetchUser = flow(function* (this: UserStore) {
    return yield* runRequest({
      send: () => this.services.api.getUser(),
      setState: (state) => (this.fetchUserLoadingState = state),
      errorTracking: this.services.errorTracking,
      schema: UserSchema,
      onSuccess: (json) => this.holdUser(json),
    });
  });

  /** Learns what other devices have changed. When that fails, the held account stays, and nobody is told. */
  renewUser = flow(function* (this: UserStore) {
    // The account must not take back what was entered here and is still on its way to the shop, or got lost there.
    yield* wait(this.changeInTurn(async () => undefined));
    if (Object.keys(this.unconfirmed).length) return;
    yield* runRequest({
      send: () => this.services.api.getUser(),
      setState: () => {},
      errorTracking: this.services.errorTracking,
      getProblemOptions: () => ({ showToastOnExpectedError: false }),
      schema: UserSchema,
      onSuccess: (json) => this.holdUser(json),
    });
  });

  /** Goes on when the sign-in's screen is closed: whoever is signed in by then has to be known. */
  private fetchSignedInUser(): Promise<boolean> {
    return this.fetchUser().then((isFetched) => isFetched);
  }

  /** For a signed-in person whose account got lost on the way, or was not asked for yet. */
  fetchMissingUser = flow(function* (this: UserStore) {
    const { isSignedIn, isRestartPostponed } = this.authStore;
    // After a sign-in that expired, the held account may be somebody else's.
    const isMissing = isSignedIn && (!this.user || isRestartPostponed);
    if (isMissing && this.fetchUserLoadingState !== LoadingState.LOADING) yield* wait(this.fetchSignedInUser());
  });

  signInAndFetchUser = flow(function* (this: UserStore, email: string, password: string) {
    return yield* this.enter('signIn', () => this.authStore.signIn(email, password));
  });

  signUpAndFetchUser = flow(function* (this: UserStore, email: string, password: string, newsletter: boolean) {
    return yield* this.enter('signUp', () => this.authStore.signUp(email, password, newsletter));
  });

  private *enter(way: 'signIn' | 'signUp', send: () => Promise<boolean>) {
    const stateName = `${way}AndFetchUserLoadingState` as const;
    const { authStore } = this;
    // "Try Again" after only the account got lost: a second sign-up would be refused.
    const isDone =
      authStore.isSignedIn &&
      authStore[`${way}LoadingState`] === LoadingState.DONE &&
      LoadingStateUtil.isError(this[stateName]);
    this[stateName] = LoadingState.LOADING;
    try {
      return (isDone || (yield* wait(send()))) && (yield* wait(this.fetchSignedInUser()));
    } finally {
      const states = [this.fetchUserLoadingState, authStore[`${way}LoadingState`]];
      this[stateName] = LoadingStateUtil.getCombinedState(states);
    }
  }

  fetchMessages = flow(function* (this: UserStore) {
    return yield* runRequest({
      send: () => this.services.api.getUserMessages(),
      setState: (state) => {
        // Messages that are on screen stay there while newer ones are fetched.
        if (state !== LoadingState.LOADING || !this.messages.length) this.fetchMessagesLoadingState = state;
      },
      errorTracking: this.services.errorTracking,
      schema: MessagesSchema,
      onSuccess: (list) => this.holdMessages(list),
    });
  });

  /** The id may come from a route, where it is a text. */
  getMessageById(id: Message['id'] | undefined): Message | undefined {
    return this.messages.find((message) => String(message.id) === String(id));
  }

  /** After a failure the record keeps the values, so that the form still shows what was entered. */
  updateUser(values: UserValues): PromiseLike<boolean> {
    return this.changeInTurn(() => this.saveUser(values));
  }

  private saveUser = flow(function* (this: UserStore, values: UserValues) {
    const { user } = this;
    if (!user) return false;
    const { api } = this.services;
    // No form lets a text be emptied: one that is empty was never entered, as when the account came later than its form.
    const isEntered = ([key, value]: [string, unknown]) =>
      (value ?? '') !== '' && (key in this.unconfirmed || value !== this.lastKnown[key as keyof UserValues]);
    const entered = Object.fromEntries(Object.entries(values).filter(isEntered));
    const isSaved = yield* runRequest({
      send: async () => {
        user.updateFromJSON(values);
        // The back end takes only whole records, and the held one may be days old: it would undo what was changed elsewhere.
        const current = await api.getUser();
        if (!current.ok) return current;
        user.updateFromJSON({ ...UserSchema.read(current.data), ...entered });
        const record = user.toServerJSON();
        const response = await api.updateUser(record);
        if (response.ok) this.lastKnown = record;
        return response;
      },
      setState: (state) => this.setUpdateUserLoadingState(state),
      trouble: 'profile',
      errorTracking: this.services.errorTracking,
    });
    this.unconfirmed = LoadingStateUtil.isError(this.updateUserLoadingState) ? { ...this.unconfirmed, ...entered } : {};
    return isSaved;
  });

  toggleNewsletterAgreement = flow(function* (this: UserStore, newsletterAgreement: boolean) {
    const { user } = this;
    if (!user) return;
    user.updateFromJSON({ newsletterAgreement });
    const isSaved = yield* runRequest({
      send: () =>
        this.changeInTurn(() => {
          // An earlier change may have brought the account as it was before.
          user.updateFromJSON({ newsletterAgreement });
          return this.services.api.patchUser({ newsletterAgreement });
        }),
      setState: (state) => (this.toggleNewsletterLoadingState = state),
      errorTracking: this.services.errorTracking,
    });
    if (isSaved) return;
    user.updateFromJSON({ newsletterAgreement: !newsletterAgreement });
    // The shop may have taken the change, and only its answer got lost. The box must not deny a consent that counts.
    if (LoadingStateUtil.isError(this.toggleNewsletterLoadingState)) yield* wait(this.fetchUser());
  });

  removeAccount = flow(function* (this: UserStore) {
    const isRemoved = yield* runRequest({
      send: () => this.services.api.removeAccount(),
      setState: (state) => (this.removeAccountLoadingState = state),
      errorTracking: this.services.errorTracking,
      getProblemOptions: () => ({
        clientErrorMessage: t('defaultErrorMessage.text'),
        showToastOnUnexpectedError: true,
      }),
    });
    if (isRemoved) this.authStore.signOut();
  });

  setUserLoadingState(state: LoadingState): void {
    this.fetchUserLoadingState = state;
  }

  setSignInAndFetchUserLoadingState(state: LoadingState): void {
    this.signInAndFetchUserLoadingState = state;
  }

  setSignUpAndFetchUserLoadingState(state: LoadingState): void {
    this.signUpAndFetchUserLoadingState = state;
  }

  setUpdateUserLoadingState(state: LoadingState): void {
    this.updateUserLoadingState = state;
  }

  resetRemoveAccountLoadingState(): void {
    this.removeAccountLoadingState = LoadingState.DONE;
  }

  private holdUser(json: Infer<typeof UserSchema>): void {
    // An answer may come after the sign-out.
    const { isSignedIn, isRestartPostponed } = this.authStore;
    if (!isSignedIn) return;
    this.lastKnown = json;
    this.unconfirmed = {};
    const isSamePerson = json.id === this.user?.id;
    if (isSamePerson && !isRestartPostponed) {
      this.user?.updateFromJSON(json);
      return;
    }
    const { storage, errorTracking, analytics, experiments } = this.services;
    const user = new User(json);
    const id = String(user.id);
    this.user = user;
    // The living app may still work on the anonymous store, where it was when the person signed in.
    if (this.rootStore.isBackgroundRun) storage.openUserStorage(id);
    else storage.initUserStorage(id);
    this.myProjectsStore.loadProjectsFromStorage();
    const email = user.email ?? '';
    errorTracking.setUser(id, email, user.fullName);
    analytics.setUser(id, email);
    void experiments.setUser(user);
    this.authStore.settleRestart(isSamePerson);
  }

  private holdMessages(list: Infer<typeof MessagesSchema> = []): void {
    const { storage } = this.services;
    const readIds = new Set(storage.getUserReadMessagesIds());
    this.messages = list.map(
      (json) => new Message(json, readIds.has(json.id), () => storage.saveUserReadMessageId(json.id)),
    );
  }
}
