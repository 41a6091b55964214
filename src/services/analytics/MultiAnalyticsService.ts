import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { ErrorSeverity } from '@/common/ErrorSeverity';
import { redactPrivateData } from '@/common/redactPrivateData';
import { whenIdle } from '@/platform/whenIdle';
import { attribution } from '@/platform/attribution';
import type { HttpResponse } from '@/platform/http';
import { createProductAnalyticsClient, type ProductAnalyticsClient } from '@/platform/productAnalytics';
import { pushMessages } from '@/platform/pushMessages';
import { trackingPrompt, type TrackingPermission } from '@/platform/trackingPrompt';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import type { BugsnagErrorTrackingService } from '@/services/errorTracking/BugsnagErrorTrackingService';
import { AnalyticsEventName } from './AnalyticsEventName';
import { AnalyticsUtil } from './AnalyticsUtil';
import { logAppsflyerEvent } from './logAppsflyerEvent';
import type * as EventData from './eventData';

const toSeconds = (timeMs: number): string => String(Math.floor(timeMs / 1000));
const now = (): string => toSeconds(Date.now());

const signingTags = ['email', 'user_id', 'is_signed_id', 'signing_date'];
const cartTags = ['cart_update', 'product_name', 'product_type'];
const myProjectsTags = ['my_projects_update', 'my_projects_product_type', 'my_projects_product_name'];

/**
 * Tells three vendors what happens: product analytics (events), attribution (the steps towards an order) and
 * the sender of push messages (tags, by which it chooses whom to write to). No operation ever throws.
 */
export class MultiAnalyticsService {
  trackingTransparencyStatus: TrackingPermission['status'] = 'undetermined';
  advertisementIdentificationEnabled = true;
  readonly postHogClient: ProductAnalyticsClient;
  private previousNavigationRoute: string | undefined;
  private currentProjectId: string | undefined;

  constructor(private readonly errorTrackingService: BugsnagErrorTrackingService) {
    pushMessages.setLogLevel('verbose');
    pushMessages.initialize(Env.ONE_SIGNAL_APP_ID);
    this.postHogClient = createProductAnalyticsClient({
      apiKey: Env.POSTHOG_APIKEY,
      host: Env.POSTHOG_HOST,
      captureExceptions: false,
      captureAppLifecycleEvents: true,
    });
    errorTrackingService.addErrorListener((severity, error, extra) => this.logError(severity, error, extra));
  }

  /** Asks whether the app may follow the person across other apps, where the system still lets it ask. */
  async init(): Promise<void> {
    const permission = await trackingPrompt.getPermission();
    const isSettled = permission.granted || !permission.canAskAgain;
    this.setTrackingTransparencyStatus((isSettled ? permission : await trackingPrompt.requestPermission()).status);
  }

  setTrackingTransparencyStatus(status: TrackingPermission['status']): void {
    this.trackingTransparencyStatus = status;
  }

  setAdvertisementIdentificationEnabled(isEnabled: boolean): void {
    this.advertisementIdentificationEnabled = isEnabled;
  }

  setCurrentProjectId(id: string): void {
    this.currentProjectId = id;
  }

  clearCurrentProjectId(): void {
    this.currentProjectId = undefined;
  }

  // Product analytics

  logEvent(
    type: AnalyticsEventType,
    tags: readonly AnalyticsEventTag[],
    eventData: string,
    eventExtra?: unknown,
  ): void {
    this.capture(type, this.describeEvent(type, tags, eventData), eventExtra);
  }

  /** Removes `screen` and `params` from the record: hand over a copy. */
  logNavigate(pathname: string, params: Record<string, unknown>): void {
    const route = pathname === '/' ? 'home' : pathname;
    const previous = this.previousNavigationRoute;
    if (route === previous) return;
    delete params['screen'];
    delete params['params'];
    const text = previous === undefined ? `App initiated at "${route}"` : `"${previous}" -> "${route}"`;
    this.previousNavigationRoute = route;
    const extra = Object.keys(params).length ? params : undefined;
    this.logEvent(AnalyticsEventType.NAVIGATION, AnalyticsUtil.getTagsForNavigation(route), text, extra);
  }

  logFyxApiCall(response: HttpResponse): void {
    this.logApiCall(AnalyticsEventType.FYX_API_CALLED, response, response.data);
  }

  logYolApiCall(response: HttpResponse): void {
    this.logApiCall(AnalyticsEventType.YOL_API_CALLED, response, 'for now, cut from log');
  }

  logError(severity: ErrorSeverity, error: Error, extra?: unknown): void {
    try {
      this.postHogClient.captureException(error, {
        eventData: severity,
        ...(extra !== undefined && { eventExtra: redactPrivateData(extra) }),
      });
    } catch {
      // Reporting this one would only fail again.
    }
  }

  // Who uses the app

  setUser(userId: string, email: string): void {
    pushMessages.login(userId);
    pushMessages.addEmail(email);
    attribution.setCustomerUserId(userId);
    attribution.setUserEmails([email], (error) =>
      this.errorTrackingService.logError(new Error('AppsFlyer set user email error'), { error }),
    );
    this.postHogClient.identify(userId, {
      set: { email },
      setOnce: { app: Env.FLAVOR, region: RegionConfig.analyticsName },
    });
    pushMessages.addTags({ email, user_id: userId, is_signed_id: 'true', signing_date: now() });
  }

  signOut(): void {
    this.postHogClient.reset();
    pushMessages.removeTags(signingTags);
  }

  setRegion(): void {
    pushMessages.addTags({ region: RegionConfig.analyticsName });
  }

  screenShown(screenName: string, extraTags: Readonly<Record<string, string>> = {}): void {
    pushMessages.addTags({ screen_shown: now(), screen_name: screenName, ...extraTags });
  }

  firstAppOpen(data?: object): void {
    void logAppsflyerEvent(AnalyticsEventName.FIRST_OPEN, data);
  }

  signIn(data: EventData.SigningData): void {
    void logAppsflyerEvent(AnalyticsEventName.LOGIN, data);
  }

  signUp(data: EventData.SigningData): void {
    void logAppsflyerEvent(AnalyticsEventName.COMPLETE_REGISTRATION, data);
  }

  // Offer and projects

  openHome(): void {
    void logAppsflyerEvent(AnalyticsEventName.MAIN_SCREEN_VIEW);
  }

  openProductCard(data: EventData.ViewItemData): void {
    void logAppsflyerEvent(AnalyticsEventName.VIEW_ITEM, data);
  }

  openGallery(): void {
    void logAppsflyerEvent(AnalyticsEventName.GALLERY_VIEW);
  }

  openPresentation(): void {
    void logAppsflyerEvent(AnalyticsEventName.PRESENTATION_VIEW);
  }

  startEditionNewProject(data: EventData.ProjectStartData): void {
    void logAppsflyerEvent(AnalyticsEventName.NEW_PROJECT, data);
    pushMessages.addTags({
      create_project: now(),
      product_type: data.af_content_type,
      product_family_id: data.product_family_id,
      product_id: data.af_content_id,
    });
  }

  startEditionFromCart(data: EventData.ProjectStartData): void {
    void logAppsflyerEvent(AnalyticsEventName.PROJECT_EDITION_CART, data);
  }

  startEditionFromMyProjects(data: EventData.ProjectStartData): void {
    void logAppsflyerEvent(AnalyticsEventName.PROJECT_EDITION_MY_PROJECTS, data);
  }

  projectAddedToMyProjects(productType: string, productName: string, timeMs: number): void {
    pushMessages.addTags({
      my_projects_update: toSeconds(timeMs),
      my_projects_product_type: productType,
      my_projects_product_name: productName,
    });
  }

  projectRemovedFromMyProjects(): void {
    pushMessages.removeTags(myProjectsTags);
  }

  // Cart and checkout

  addToCart(data: EventData.AddToCartData, productType: string, productName: string): void {
    void logAppsflyerEvent(AnalyticsEventName.ADD_TO_CART, data);
    pushMessages.addTags({ cart_update: now(), product_type: productType, product_name: productName });
    pushMessages.removeTags(['create_project']);
  }

  removeFromCart(data: EventData.RemoveFromCartData, cartIsEmpty: boolean): void {
    void logAppsflyerEvent(AnalyticsEventName.REMOVE_FROM_CART, data);
    if (cartIsEmpty) pushMessages.removeTags(cartTags);
  }

  openCart(): void {
    void logAppsflyerEvent(AnalyticsEventName.CART_VIEW);
  }

  beginCheckout(data: EventData.CheckoutData): void {
    void logAppsflyerEvent(AnalyticsEventName.BEGIN_CHECKOUT, data);
  }

  openDeliveryProviders(): void {
    void logAppsflyerEvent(AnalyticsEventName.DELIVERY_PROVIDERS_VIEW);
  }

  selectDelivery(data: EventData.DeliveryData): void {
    void logAppsflyerEvent(AnalyticsEventName.DELIVERY_CHOOSE, data);
  }

  openDeliveryForm(): void {
    void logAppsflyerEvent(AnalyticsEventName.DELIVERY_FORM_VIEW);
  }

  openDeliveryPickup(): void {
    void logAppsflyerEvent(AnalyticsEventName.DELIVERY_PICKUP_VIEW);
  }

  openUpload(): void {
    void logAppsflyerEvent(AnalyticsEventName.UPLOAD_VIEW);
  }

  openCartSummary(): void {
    void logAppsflyerEvent(AnalyticsEventName.CART_SUMMARY_VIEW);
  }

  selectPayment(data: EventData.PaymentData): void {
    void logAppsflyerEvent(AnalyticsEventName.ADD_PAYMENT_INFO, data);
  }

  openPaymentGateway(): void {
    void logAppsflyerEvent(AnalyticsEventName.PAYMENT_GATEWAY_VIEW);
  }

  createOrder(data: EventData.OrderData): void {
    void logAppsflyerEvent(AnalyticsEventName.CREATE_ORDER, { ...data, timestamp: Date.now() });
    pushMessages.addTags({ last_order: now(), price: String(data.af_price) });
    pushMessages.removeTags(cartTags);
  }

  /** Callers may tell of purchases; no vendor is told. */
  purchase(_data?: object): void {}

  firstTimePurchase(_data?: object): void {}

  private describeEvent(type: AnalyticsEventType, tags: readonly AnalyticsEventTag[], eventData: string) {
    return {
      eventData,
      ...(type !== AnalyticsEventType.NAVIGATION && { currentScreen: this.previousNavigationRoute }),
      ...(tags.length && { eventTags: tags }),
      ...(this.currentProjectId && { projectId: this.currentProjectId }),
    };
  }

  private capture(type: AnalyticsEventType, event: object, eventExtra: unknown): void {
    try {
      const extra = eventExtra === undefined ? {} : { eventExtra: redactPrivateData(eventExtra) };
      this.postHogClient.capture(type, { ...event, ...extra });
    } catch {
      // An event that gets lost is no reason to disturb anybody.
    }
  }

  private logApiCall(type: AnalyticsEventType, response: HttpResponse, data: unknown): void {
    const { status, headers, config } = response;
    const request = { url: config.url, data: config.data as unknown, headers: config.headers, method: config.method };
    const event = this.describeEvent(type, [], `${status} ${config.url}`);
    // A long answer takes a while to copy, and somebody waits for what it brings.
    whenIdle(() => this.capture(type, event, { request, response: { data, headers, status } }));
  }
}
