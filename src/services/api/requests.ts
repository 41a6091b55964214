/** Ids of this installation at the vendors; null until they have reported them. */
interface VendorIds {
  readonly oneSignalPlayerId: string | null;
  readonly appsFlyerId: string | null;
}

export interface SignInBody extends VendorIds {
  readonly email: string;
  readonly password: string;
}

export interface SignUpBody extends SignInBody {
  readonly newsletter: boolean;
}

export interface FacebookBody extends VendorIds {
  readonly access_token?: string;
}

export interface GoogleBody extends VendorIds {
  readonly idToken: string;
  readonly platform: 'android';
}

export interface AppleBody extends VendorIds {
  readonly identityToken?: string;
  readonly firstName?: string;
  readonly lastName?: string;
}

export interface AnalyticsSettingsBody extends VendorIds {
  readonly osName: 'android';
  readonly osVersion: string;
  /** Whether advertisements may identify the person. */
  readonly aie: boolean;
}

/** What the cart screen shows as selected; every call about the cart sends it along. */
export interface CartBody {
  readonly _state: readonly unknown[];
}

export interface NewOrderBody extends CartBody {
  /** Id of the project at the editor back end. */
  readonly uuid: string;
  readonly virtualProductHash: string;
  readonly sourceOfCreation?: string;
}

export interface OrderUpdateBody extends CartBody {
  readonly data: { readonly id: number | string };
}

export interface AddonBody extends CartBody {
  readonly orderId: number | string;
  readonly option: string;
  readonly variant: unknown;
}

export interface PromoCodeBody extends CartBody {
  readonly code: string;
}

export interface ApplyPromoCodeBody extends PromoCodeBody {
  /** Null for the whole cart. */
  readonly orderId: number | string | null;
}

export interface ProjectBody extends CartBody {
  readonly uuid: string;
}

export interface DataBody extends CartBody {
  readonly data: unknown;
}

export interface ExpressDelivery {
  readonly isAvailable: boolean;
  readonly changed: boolean;
  readonly expressDeliveryDate: string | null;
}

export interface PhotoLocations {
  readonly projectPropositions: readonly { readonly id: string; readonly photosCoordinates: readonly unknown[] }[];
}

export interface PlaceNames {
  readonly projectPropositions: readonly { readonly geoLocalization?: { readonly label?: string } | null }[];
}
