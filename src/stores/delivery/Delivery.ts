/*
 * Builds the models of a delivery from the server's JSON, words them for the screen and turns them
 * back into JSON. The constructor settles each part as a model or null, and the getters, the
 * tracking link and toServerJSON read those readonly parts. Whether there is an address, and
 * whether the provider is a pickup network, decides which lines the two summaries give. The region
 * store is only passed on to the provider.
 */
import { flow } from 'mobx';
import { wait } from '@/common/wait';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { urlOpener } from '@/platform/urlOpener';
import { DeliveryAddress, type DeliveryAddressJson } from './DeliveryAddress';
import { type ActiveRegion, DeliveryProvider, type DeliveryProviderJson } from './DeliveryProvider';
import { PickupPoint, type PickupPointJson } from './PickupPoint';

export interface DeliveryJson {
  readonly provider?: DeliveryProviderJson | null;
  readonly deliveryAddress?: DeliveryAddressJson | null;
  readonly pickupPoint?: PickupPointJson | null;
  readonly alternativePickupPoint?: PickupPointJson | null;
  readonly trackingUrl?: string | null;
}

/** How a cart reaches the customer. Give logs and analytics only its server form: it holds a store. */
export class Delivery {
  readonly provider: DeliveryProvider | null;
  readonly address: DeliveryAddress | null;
  readonly pickupPoint: PickupPoint | null;
  readonly alternativePickupPoint: PickupPoint | null;
  /** Of the parcel, once the cart is bought. */
  readonly trackingUrl: string | null;

  constructor(json: DeliveryJson, regionStore: ActiveRegion) {
    this.provider = json.provider ? new DeliveryProvider(json.provider, regionStore) : null;
    this.address = json.deliveryAddress ? new DeliveryAddress(json.deliveryAddress) : null;
    this.pickupPoint = json.pickupPoint ? new PickupPoint(json.pickupPoint, true) : null;
    this.alternativePickupPoint = json.alternativePickupPoint
      ? new PickupPoint(json.alternativePickupPoint, true)
      : null;
    // An empty string stays as it is here; openTrackingUrl treats it like null.
    this.trackingUrl = json.trackingUrl ?? null;
  }

  /** For the last look at the cart. Lines that are null are left out. */
  get summary() {
    const { provider, address } = this;
    if (!address) return null;
    // Without a provider the delivery is worded like a courier's.
    const isPickup = provider?.isPickupPoint ?? false;
    return {
      firstLine: address.fullName,
      secondLine: isPickup ? address.phone : address.streetWithHouseNumber,
      thirdLine: isPickup ? null : address.cityWithPostCode,
    };
  }

  /** For a cart that is bought. */
  get purchasedSummary() {
    const { provider, address, pickupPoint } = this;
    // Both are needed: a pickup without an address falls through to the lines below, which are
    // then all null.
    if (address && provider?.isPickupPoint) {
      return {
        firstLine: provider.name,
        secondLine: pickupPoint?.title ?? null,
        thirdLine: address.phone,
        fourthLine: provider.deliveryTime ?? null,
      };
    }
    // The third line tests the parts and not the joined text, because joining two empty parts
    // gives ' ', which is truthy.
    return {
      firstLine: address?.fullName ?? null,
      secondLine: address?.streetWithHouseNumber ?? null,
      thirdLine: address?.postCode || address?.city ? address.cityWithPostCode : null,
      fourthLine: null,
    };
  }

  /**
   * Bound to the instance, so it can be handed over as a handler without losing this.
   */
  readonly openTrackingUrl = flow(function* (this: Delivery) {
    const { trackingUrl } = this;
    // A missing link goes straight to the message, without asking the platform.
    if (trackingUrl && (yield* wait(urlOpener.canOpen(trackingUrl)))) {
      yield* wait(urlOpener.open(trackingUrl));
    } else {
      toast.show({ type: 'error', text1: t('common:cannotOpenUrl.errorMessage.text') });
    }
  }).bind(this);

  /**
   * Required makes the compiler insist on every key, so a part that is absent is sent as null and
   * not left out.
   */
  toServerJSON(): Required<DeliveryJson> {
    return {
      provider: this.provider?.toServerJSON() ?? null,
      deliveryAddress: this.address?.toServerJSON() ?? null,
      pickupPoint: this.pickupPoint?.toServerJSON() ?? null,
      alternativePickupPoint: this.alternativePickupPoint?.toServerJSON() ?? null,
      trackingUrl: this.trackingUrl,
    };
  }
}
