/*
 * Builds plain JSON of a delivery provider and of a pickup point. The values given to
 * sampleProvider are spread last and so win over the defaults, even over the shipperServiceId,
 * which otherwise follows from the id: 5 gives 15.
 */
import type { DeliveryProviderJson } from './DeliveryProvider';
import type { PickupPointJson } from './PickupPoint';

/** A courier without a date. */
export const sampleProvider = (id: number, values: Partial<DeliveryProviderJson> = {}): DeliveryProviderJson => ({
  id,
  type: 'shipper',
  shipperServiceId: 10 + id,
  name: 'Sprinter',
  icon: null,
  image: { src: 'https://shop.example/sprinter.webp', timestamp: null },
  isPickupPoint: false,
  isAlternativePointRequired: false,
  isReceptionPoint: false,
  price: { value: 17, currency: 'PLN' },
  deliveryTime: '2 to 3 days',
  isExpressDelivery: false,
  deliveryDateRangeFrom: null,
  deliveryDateRangeTo: null,
  expressDeliveryDate: null,
  labelColor: null,
  labelName: null,
  ...values,
});

/**
 * Two such points differ in nothing but their id.
 */
export const samplePoint = (id: string): PickupPointJson => ({
  id,
  symbol: 'KRA1',
  name: 'Flower shop',
  street: 'Lipowa 8',
  city: 'Kraków',
  postCode: '30-001',
  country: 'PL',
  region: '',
  description: 'Until 8 pm',
  latitude: 50.06,
  longitude: 19.94,
});
