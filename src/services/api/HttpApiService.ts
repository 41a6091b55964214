import type { HttpRequestConfig, HttpResponse } from '@/platform/http';
import { RegionConfig } from '@/services/config/RegionConfig';
import type { ApiResponse } from './ApiResponse';
import { ClearClient } from './ClearClient';
import { FyxAuthClient } from './FyxAuthClient';
import { FyxClient } from './FyxClient';
import { path } from './path';
import type * as Requests from './requests';
import type { RefreshTokenMethod, TokenStorage } from './TokenRenewal';

type Id = number | string;
type Answer<Data> = Promise<ApiResponse<Data>>;

/**
 * The shop's back end. Calls resolve to an `ApiResponse` and do not throw on HTTP failures. Nobody has looked at the
 * answers yet: the caller describes what it reads in a schema and checks them by it.
 */
export class HttpApiService {
  private readonly fyxApi: FyxClient;
  private readonly fyxAuthApi = new FyxAuthClient();
  private readonly clearApi = new ClearClient();

  constructor(analyticsService: { logFyxApiCall(response: HttpResponse): void }) {
    this.fyxApi = new FyxClient(analyticsService);
  }

  /** Must run before the first call that needs somebody to be signed in. */
  setup(refreshTokenMethod: RefreshTokenMethod, storageService: TokenStorage): void {
    this.fyxApi.setup(refreshTokenMethod, storageService);
  }

  // Offer

  getOffer<Data = unknown>(): Answer<Data> {
    return this.get('offer');
  }

  getDeliveryProductDate(virtualProductHash: string): Answer<unknown> {
    return this.get(path`offer/product-delivery-dates/${virtualProductHash}`);
  }

  /** `variantId` is the variant's `virtualProductHash`. */
  getCrossSellingRecommendations<Data = unknown>(variantId: string): Answer<Data> {
    return this.get(path`offer/recommendations/variant/${variantId}`);
  }

  getAutoCreationConfig<Data = unknown>(): Answer<Data> {
    return this.get('offer/auto-creations');
  }

  getLocationNameForProjectProposition(body: Requests.PhotoLocations): Answer<Requests.PlaceNames> {
    return this.post('geo-localization/batch-reverse', body);
  }

  // Sign-in

  signIn(body: Requests.SignInBody): Answer<unknown> {
    return this.authenticate('auth/login', body);
  }

  signUp(body: Requests.SignUpBody): Answer<unknown> {
    return this.authenticate('auth/register', body);
  }

  resetPassword(body: { readonly email: string }): Answer<unknown> {
    return this.authenticate('auth/reset-password', body);
  }

  signInWithFacebook(body: Requests.FacebookBody): Answer<unknown> {
    return this.authenticate('oauth/facebook', body);
  }

  signInWithGoogle(body: Requests.GoogleBody): Answer<unknown> {
    return this.authenticate('oauth/google', body);
  }

  signInWithApple(body: Requests.AppleBody): Answer<unknown> {
    return this.authenticate('oauth/apple', body);
  }

  refreshToken(body: { readonly refreshToken: string }): Answer<unknown> {
    return this.authenticate('auth/refresh', body);
  }

  /** The signed-in person's session at the editor back end. */
  getTarnwellSessionId(): Answer<unknown> {
    return this.get('tarnwell/login');
  }

  // Account

  getUser(): Answer<unknown> {
    return this.get('auth/me');
  }

  getUserMessages(): Answer<unknown> {
    return this.get('account/messages');
  }

  updateUser(body: object): Answer<unknown> {
    return this.post('account/update', body);
  }

  patchUser(body: { readonly newsletterAgreement: boolean }): Answer<unknown> {
    return this.patch('account/update', body);
  }

  removeAccount(): Answer<unknown> {
    return this.post('account/remove-request');
  }

  updateUserAnalyticsSettings(body: Requests.AnalyticsSettingsBody): Answer<unknown> {
    return this.patch('account/update-analytics-settings', body);
  }

  getPurchasedCarts<Data = unknown>(): Answer<Data> {
    return this.get('account/history');
  }

  getPurchasedCartDetails<Data = unknown>(cartId: Id): Answer<Data> {
    return this.get(path`account/history/${cartId}`);
  }

  // Cart: every answer but those of `verifyPromoCode` and `getCartExclusions` is the whole cart

  getCart<Data = unknown>(body: Requests.CartBody): Answer<Data> {
    return this.post('cart', body);
  }

  addOrder<Data = unknown>(body: Requests.NewOrderBody): Answer<Data> {
    return this.post('cart/order/add', body);
  }

  updateOrder<Data = unknown>(body: Requests.OrderUpdateBody): Answer<Data> {
    return this.post(path`cart/order/${body.data.id}/update`, body);
  }

  removeOrder<Data = unknown>(orderId: Id, body: Requests.CartBody): Answer<Data> {
    return this.delete(path`cart/order/${orderId}/delete`, body);
  }

  toggleAddonForOrder<Data = unknown>(body: Requests.AddonBody): Answer<Data> {
    return this.post(path`cart/order/${body.orderId}/addon`, body);
  }

  verifyPromoCode<Data = unknown>(body: Requests.PromoCodeBody): Answer<Data> {
    return this.post('cart/promo-code/verify', body);
  }

  applyPromoCode<Data = unknown>(body: Requests.ApplyPromoCodeBody): Answer<Data> {
    return this.post('cart/promo-code/add', body);
  }

  removeOrderPromoCode<Data = unknown>(code: string, orderId: Id, body: Requests.CartBody): Answer<Data> {
    return this.delete(path`cart/order/${orderId}/promo-code/${code}/delete`, body);
  }

  removeCartPromoCode<Data = unknown>(code: string, body: Requests.CartBody): Answer<Data> {
    return this.delete(path`cart/promo-code/${code}/delete`, body);
  }

  markProjectAsUploaded<Data = unknown>(body: Requests.ProjectBody): Answer<Data> {
    return this.post('cart/order/uploaded', body);
  }

  markProjectAsChanged<Data = unknown>(body: Requests.ProjectBody): Answer<Data> {
    return this.post('cart/order/changed', body);
  }

  /** `localeKey` is language and country: "pl_PL". */
  getCartExclusions(
    localeKey: string,
    signal?: AbortSignal,
  ): Answer<{ readonly messages: readonly { readonly value: string }[] }> {
    return this.fyxApi.request({ method: 'get', url: path`cart/product-exclusions/${localeKey}`, signal });
  }

  updateInvoiceData<Data = unknown>(body: Requests.DataBody): Answer<Data> {
    return this.post('cart/invoice/update', body);
  }

  updateDelivery<Data = unknown>(body: Requests.DataBody): Answer<Data> {
    return this.post('cart/delivery/update', body);
  }

  // Checkout, delivery and payment

  getDeliveryProviders<Data = unknown>(): Answer<Data> {
    return this.get('checkout/delivery/options');
  }

  checkExpressDelivery(cartId: Id): Answer<Requests.ExpressDelivery> {
    return this.post(path`checkout/cart/${cartId}/check-express-delivery`);
  }

  resignationExpressDelivery(cartId: Id): Answer<unknown> {
    return this.patch(path`checkout/cart/${cartId}/express-delivery-resignation`);
  }

  /** `date` as "yyyy-MM-dd". */
  updateExpressDelivery(cartId: Id, body: { readonly date: string }): Answer<unknown> {
    return this.patch(path`checkout/cart/${cartId}/update-express-delivery-date`, body);
  }

  getPickupPointCities<Data = unknown>(shipperServiceId: Id, country: string, body: object): Answer<Data> {
    return this.post(path`checkout/delivery/shipper-service/${shipperServiceId}/countries/${country}/cities`, body);
  }

  getPickupPointsWithinCity<Data = unknown>(shipperServiceId: Id, body: object): Answer<Data> {
    return this.post(path`checkout/delivery/shipper-service/${shipperServiceId}/pickup-points/search-by-city`, body);
  }

  getPickupPoints<Data = unknown>(shipperServiceId: Id, body: { readonly query: string }): Answer<Data> {
    const url = path`checkout/delivery/shipper-service/${shipperServiceId}/pickup-points/search`;
    return this.post(url, { ...body, country: RegionConfig.country });
  }

  getAlternativePickupPoints<Data = unknown>(
    shipperServiceId: Id,
    pointId: Id,
    body: { readonly query: string },
  ): Answer<Data> {
    return this.post(
      path`checkout/delivery/shipper-service/${shipperServiceId}/pickup-points/${pointId}/alternative`,
      body,
    );
  }

  getCompanyDataByNIP<Data = unknown>(body: { readonly nip: string }): Answer<Data> {
    return this.post('checkout/company-registry-data-by-nip', body);
  }

  completeCart<Data = unknown>(body: Requests.DataBody): Answer<{ readonly cart: Data }> {
    return this.post('checkout/complete', body);
  }

  getPaymentOptions<Data = unknown>(cartId: Id): Answer<Data> {
    return this.get(path`checkout/cart/${cartId}/payment-options`);
  }

  getPaymentOptionConfig<Data = unknown>(cartId: Id, optionId: Id): Answer<{ readonly config: Data }> {
    return this.get(path`checkout/cart/${cartId}/payment-config/${optionId}`);
  }

  // Absolute addresses

  getFromUrl<Data = unknown>(url: string): Answer<Data> {
    return this.clearApi.request({ method: 'get', url });
  }

  /** `config` holds the caller's headers. */
  postFromUrl<Data = unknown>(url: string, body: unknown, config?: Pick<HttpRequestConfig, 'headers'>): Answer<Data> {
    return this.clearApi.request({ ...config, method: 'post', url, data: body });
  }

  private get<Data>(url: string): Answer<Data> {
    return this.fyxApi.request({ method: 'get', url });
  }

  private post<Data>(url: string, data?: object): Answer<Data> {
    return this.fyxApi.request({ method: 'post', url, data });
  }

  private patch<Data>(url: string, data?: object): Answer<Data> {
    return this.fyxApi.request({ method: 'patch', url, data });
  }

  private delete<Data>(url: string, data: object): Answer<Data> {
    return this.fyxApi.request({ method: 'delete', url, data });
  }

  private authenticate<Data>(url: string, data: object): Answer<Data> {
    return this.fyxAuthApi.request({ method: 'post', url, data });
  }
}
