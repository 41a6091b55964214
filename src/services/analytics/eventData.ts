// What callers tell the attribution vendor. The names are the vendor's and the shop's own.

export interface ViewItemData {
  /** Editor family id of the first variant. */
  readonly af_content_id: string;
  readonly af_content_type: string;
  /** Best price, 0 when there is none. */
  readonly af_price: number;
  readonly af_currency?: string;
}

export interface ProjectStartData {
  readonly product_family_id: string;
  readonly af_content_id: string;
  readonly af_content_type: string;
  readonly project_id: string;
}

export interface AddToCartData {
  readonly af_content_id: string;
  readonly af_content_type: string;
  readonly af_quantity: number;
  readonly af_currency: string;
  readonly af_price: number;
  readonly af_content: string;
}

export interface RemoveFromCartData {
  readonly af_content_id: string;
  readonly af_content_type: string;
  readonly af_currency: string;
  readonly af_price: number;
}

export interface CheckoutData {
  readonly af_content_id: readonly string[];
  readonly af_quantity: readonly number[];
  readonly af_currency: string;
  readonly af_price: number;
}

export interface OrderData extends CheckoutData {
  /** The cart number. */
  readonly af_order_id: string;
}

export interface DeliveryData {
  readonly provider_name: string;
  readonly delivery_type: 'pickup' | 'delivery';
}

export interface PaymentData {
  readonly gateway_name: string;
  readonly af_success: boolean;
}

export interface SigningData {
  readonly method: 'email' | 'facebook' | 'google' | 'apple';
}
