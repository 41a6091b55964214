/*
 * Runs the start of the app in two phases and keeps what they find out as observable state. `init`
 * takes texts, analytics, sign-in kits, attribution and experiments strictly in turn, then starts
 * the push topic subscription without waiting for it. `initAfterNavigation` waits for the photo
 * store first, then starts the push permission and the uninstall token side by side. The two
 * phases share `hasPlayServices` and the vendor ids only through this object, and a failing step
 * is logged rather than passed to whoever started the phase.
 */
import { flow, makeAutoObservable } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { PROJECT_FONTS } from '@/common/projectFonts';
import { wait } from '@/common/wait';
import { installTexts } from '@/i18n/t';
import { attribution } from '@/platform/attribution';
import { device } from '@/platform/device';
import { insistOn } from '@/platform/fetchedParts';
import { openAddress } from '@/platform/openAddress';
import { type PushClick, pushMessages } from '@/platform/pushMessages';
import { remotePush } from '@/platform/remotePush';
import { appleSignIn, facebookSignIn, googleSignIn } from '@/platform/socialSignIn';
import type { AppServices } from '@/services/AppServices';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { log } from '@/services/errorTracking/log';

export interface ConfigStoreOwner {
  readonly services: Pick<AppServices, 'analytics' | 'errorTracking' | 'experiments' | 'storage'>;
  readonly photoStore: { initAfterNavigation(): Promise<void> };
  /**
   * Its abort removes the listener for push clicks.
   */
  readonly lifetime: AbortSignal;
}

/** The first steps of the start, what they found out about the phone, and the testers' switches. */
export class ConfigStore {
  availableFonts: string[] = [];
  hasPlayServices = false;
  isAppleAuthenticationAvailable = false;
  /** The attribution vendor's id of this installation. */
  appsFlyerId: string | null = null;
  /** The push vendor's id of this installation. */
  oneSignalSubscriptionId: string | null = null;
  /**
   * True in every profile but 'prod'. The switch below flips it for this process only, as nothing
   * here stores it.
   */
  isSandboxPaymentAllowed = Env.PROFILE !== 'prod';
  showImportantBoundingBoxes = false;
  showPhotoScoring = false;
  isMainNavigatorReady = false;
  /** No screen is of use without a word. */
  areTextsMissing = false;
  private hasAskedQuestions = false;

  constructor(readonly rootStore: ConfigStoreOwner) {
    log.setup(rootStore.services.errorTracking);
    // Fills the still plain array before the next line makes it observable, so no action is needed
    // for it.
    this.initFonts();
    makeAutoObservable(this, { rootStore: false }, { autoBind: true });
  }

  /** The steps stand on one another, so the first that fails ends them; the start goes on. */
  init = flow(function* (this: ConfigStore) {
    const { analytics, errorTracking, experiments } = this.rootStore.services;
    try {
      yield* wait(this.initTranslations());
      yield* wait(analytics.init());
      yield* wait(this.initSocialsSDKs());
      yield* wait(this.initAppsFlyer());
      // Sends an event, so it needs `analytics.init` to be over. When an earlier step fails, the
      // mark in the storage is not set either, and a later start still counts as the first.
      this.noticeFirstOpen();
      yield* wait(experiments.init());
      analytics.setRegion();
      // Without a network the subscription ends only once there is one again.
      void this.initFirebaseMessagingSubscription();
    } catch (error) {
      // The error ends here, so the promise of `init` fulfils even after a failed step. Missing
      // texts show only in `areTextsMissing`.
      errorTracking.logError(error);
    }
  });

  /**
   * For the time when the person can see the app behind the questions, which come one after the other. Once a process,
   * however often the navigator is built.
   */
  initAfterNavigation = flow(function* (this: ConfigStore) {
    if (this.hasAskedQuestions) return;
    // Set before the first wait, so a second call during that wait returns at once.
    this.hasAskedQuestions = true;
    const report = (error: unknown) => this.rootStore.services.errorTracking.logError(error);
    try {
      yield* wait(this.rootStore.photoStore.initAfterNavigation());
    } catch (error) {
      report(error);
      // The flag stays set, so after this failure neither push step runs in this process.
      return;
    }
    // Neither is waited for, and each has its own catch, so a failing permission question does not
    // hold back the uninstall token.
    this.initOneSignal().catch(report);
    this.initUninstallTracking().catch(report);
  });

  markMainNavigatorAsReady(): void {
    this.isMainNavigatorReady = true;
  }

  changeIsSandboxPaymentAllowed(): void {
    this.isSandboxPaymentAllowed = !this.isSandboxPaymentAllowed;
  }

  setShowImportantBoundingBoxes(value: boolean): void {
    this.showImportantBoundingBoxes = value;
  }

  setShowPhotoScoring(value: boolean): void {
    this.showPhotoScoring = value;
  }

  /**
   * Appends, so a second call would list every font twice.
   */
  initFonts(): void {
    this.availableFonts.push(...PROJECT_FONTS.map(({ name }) => name));
  }

  initTranslations = flow(function* (this: ConfigStore) {
    try {
      yield* wait(insistOn(() => installTexts(RegionConfig.language, Env.FLAVOR)));
    } catch (error) {
      // Set before the error goes on to `init`, which only logs it.
      this.areTextsMissing = true;
      throw error;
    }
  });

  initSocialsSDKs = flow(function* (this: ConfigStore) {
    facebookSignIn.initialize(RegionConfig.facebookAppId, RegionConfig.facebookClientToken);
    // A failed check counts as no Play services and lets the start go on. The Apple check below
    // has no such catch, so its failure ends `init`.
    this.hasPlayServices = yield* wait(googleSignIn.hasPlayServices().catch(() => false));
    if (this.hasPlayServices) googleSignIn.configure({ webClientId: Env.GOOGLE_WEB_CLIENT_ID });
    this.isAppleAuthenticationAvailable = yield* wait(appleSignIn.isAvailable());
  });

  /**
   * Two failures, two outcomes: a failing `attribution.init` ends the start, while a failing id is
   * logged, leaves null and lets the experiments begin.
   */
  initAppsFlyer = flow(function* (this: ConfigStore) {
    yield* wait(
      attribution.init({
        devKey: Env.APPSFLYER_DEV_API,
        appId: Env.APP_STORE_ID,
        isDebug: false,
        onInstallConversionDataListener: false,
        onDeepLinkListener: true,
      }),
    );
    try {
      this.appsFlyerId = yield* wait(attribution.getInstallationId());
    } catch (error) {
      this.rootStore.services.errorTracking.logError(error);
      this.appsFlyerId = null;
    }
  });

  /**
   * Reads `hasPlayServices`, so `initSocialsSDKs` must have ended before. Failures stop at the
   * console, which is why `init` can drop the promise.
   */
  async initFirebaseMessagingSubscription(): Promise<void> {
    if (!device.isRealDevice || !this.hasPlayServices) return;
    try {
      if (!(await remotePush.isRegistered())) await remotePush.register();
      await remotePush.subscribeToTopic('android');
    } catch (error) {
      console.warn('[initFirebaseMessagingSubscription]', error);
    }
  }

  /**
   * Clicks are listened to only once the permission question has been answered. If that call
   * fails, there is no listener and the id stays null.
   */
  initOneSignal = flow(function* (this: ConfigStore) {
    yield* wait(pushMessages.requestPermission());
    const stopListening = pushMessages.onPushClick((click) => this.openPushMessage(click));
    this.rootStore.lifetime.addEventListener('abort', stopListening);
    this.oneSignalSubscriptionId = yield* wait(pushMessages.getSubscriptionId());
  });

  async initUninstallTracking(): Promise<void> {
    if (!device.isRealDevice) return;
    const token = await remotePush.getDeviceToken();
    if (token) attribution.updateUninstallToken(token);
  }

  private openPushMessage({ additionalData }: PushClick): void {
    this.rootStore.services.analytics.logEvent(
      AnalyticsEventType.EVENT,
      [AnalyticsEventTag.PUSH_NOTIFICATION_PRESSED],
      'Push Notification OneSignal pressed',
      additionalData,
    );
    const path = additionalData?.['path'];
    // The press is logged in any case, but a message without data, with an empty path or with one
    // that is no text, such as 42, opens nothing.
    if (typeof path !== 'string' || !path) return;
    log.v(`Opening push notification path: ${path}`);
    void openAddress(path);
  }

  private noticeFirstOpen(): void {
    const { analytics, storage } = this.rootStore.services;
    if (storage.getHasAppBeenOpenedBefore()) return;
    // Saved before the event is sent, so a further call finds the mark and sends none.
    storage.saveHasAppBeenOpenedBefore();
    analytics.firstAppOpen();
  }
}
