/*
 * Works out the delivery providers for a cart and searches the pickup points they can deliver to.
 * Providers are built anew on each call from the region, the delivery dates and the selected
 * products, and a cart stores only the id of its provider. Pickup points come from a fixed table
 * of towns, and their ids are derived from it.
 */
import { deliveryDates } from '../offer/deliveryDates';
import { findByHash } from '../offer/catalogue';
import { money } from '../offer/money';
import type { Image, Price } from '../offer/types';
import type { ShopRegion } from '../regions';
import { cartTexts } from './cartTexts';
import type { Cart, PickupPoint } from './types';

/**
 * isPickupPoint is more than display: saving a delivery with such a provider is refused unless a
 * point is sent.
 */
export interface Provider {
  id: number;
  type: string;
  shipperServiceId: number;
  name: string;
  icon: Image | null;
  image: Image | null;
  isPickupPoint: boolean;
  isAlternativePointRequired: boolean;
  isReceptionPoint: boolean;
  price: Price;
  deliveryTime: string;
  isExpressDelivery: boolean;
  expressDeliveryDate: string | null;
  deliveryDateRangeFrom: string | null;
  deliveryDateRangeTo: string | null;
  labelColor: string | null;
  labelName: string | null;
}

/** The app never remembers the point chosen for this provider. */
const parcelLockerId = 88;

/** What the shop offers for a cart; express only when every selected product can be made in time. */
export function deliveryOptions(cart: Cart, region: ShopRegion, origin: string): Provider[] {
  const texts = cartTexts[region.language];
  const dates = deliveryDates(new Date(), true);
  // Orders that are not selected do not count, and an empty cart passes. A selected product
  // missing from the catalogue rules express out.
  const hasExpress = cart.orders.every(
    (order) => !order.selected || findByHash(order.virtualProductHash)?.product.hasExpress,
  );
  // Fills in a standard courier; whatever is in `more` is spread last and so overrides the
  // defaults.
  const provider = (
    id: number,
    name: string,
    zloty: number,
    picture: string,
    more: Partial<Provider> = {},
  ): Provider => ({
    id,
    type: 'shipper',
    shipperServiceId: id,
    name,
    icon: null,
    image: { src: `${origin}/pictures/icon-${picture}.webp`, timestamp: null },
    isPickupPoint: false,
    isAlternativePointRequired: false,
    isReceptionPoint: false,
    price: money(zloty, region.currency),
    deliveryTime: '',
    isExpressDelivery: false,
    expressDeliveryDate: null,
    deliveryDateRangeFrom: dates.standardDeliveryDateFrom,
    deliveryDateRangeTo: dates.standardDeliveryDateTo,
    labelColor: null,
    labelName: null,
    ...more,
  });
  const express = provider(2, texts.express, 29, 'express', {
    isExpressDelivery: true,
    expressDeliveryDate: cart.expressDate ?? dates.expressDeliveryDate,
    labelColor: '#C8553D',
    labelName: texts.fast,
  });
  // The order matters: giving up express switches to the first entry that is not express, the
  // courier with id 1.
  return [
    ...(hasExpress ? [express] : []),
    provider(1, texts.courier, 17, 'standard'),
    provider(parcelLockerId, texts.parcelLocker, 13, 'standard', { isPickupPoint: true }),
    provider(3, texts.pickup, 11, 'standard', { isPickupPoint: true, isAlternativePointRequired: true }),
  ];
}

/**
 * The position of a street gives its point its number, so inserting a street in the middle
 * renumbers those after it.
 */
type Town = [city: string, postCode: string, latitude: number, longitude: number, ...streets: string[]];
/**
 * Keys must stay two letters long, as the country is read back from the first two characters of a
 * point id. Towns of one country need different first three letters, or their points would share
 * ids.
 */
const towns: Record<string, Town[]> = {
  PL: [
    ['Warszawa', '00-001', 52.23, 21.01, 'Marszałkowska 10', 'Puławska 120', 'Targowa 3'],
    ['Kraków', '30-001', 50.06, 19.94, 'Lipowa 8', 'Długa 44', 'Karmelicka 17'],
    ['Gdańsk', '80-001', 54.35, 18.65, 'Grunwaldzka 82', 'Długa 5'],
    ['Poznań', '60-001', 52.41, 16.93, 'Głogowska 14', 'Święty Marcin 29'],
  ],
  DE: [
    ['Berlin', '10115', 52.52, 13.4, 'Invalidenstraße 40', 'Kastanienallee 12'],
    ['Hamburg', '20095', 53.55, 10, 'Lange Reihe 7'],
  ],
  IT: [
    ['Roma', '00184', 41.9, 12.5, 'Via Cavour 21', 'Via Appia 90'],
    ['Milano', '20121', 45.46, 9.19, 'Via Dante 4'],
  ],
  FR: [
    ['Paris', '75011', 48.86, 2.38, 'Rue Oberkampf 31', 'Rue de Charonne 9'],
    ['Lyon', '69002', 45.75, 4.83, 'Rue Mercière 18'],
  ],
  GB: [
    ['London', 'E1 6AN', 51.52, -0.08, 'Commercial Street 12', 'Brick Lane 91'],
    ['Leeds', 'LS1 4DY', 53.8, -1.55, 'Park Row 3'],
  ],
  ES: [
    ['Madrid', '28004', 40.42, -3.7, 'Calle del Pez 8', 'Calle Fuencarral 40'],
    ['Valencia', '46001', 39.47, -0.38, 'Calle Serranos 6'],
  ],
  CZ: [
    ['Praha', '110 00', 50.08, 14.42, 'Dlouhá 16', 'Vodičkova 30'],
    ['Brno', '602 00', 49.19, 16.61, 'Česká 11'],
  ],
};

/** As people type it without the accents. */
const plain = (text: string) => text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '').replaceAll('ł', 'l');

/** Points whose address contains every word of the query. */
export function pickupPoints(query: string, country: string): PickupPoint[] {
  // "Kraków, Długa" becomes "krakow" and "dluga", which finds Długa 44 in Kraków. An empty query
  // leaves no words, and then every point of the country matches.
  const words = plain(query)
    .split(/[\s,]+/)
    .filter(Boolean);
  const all = (towns[country] ?? []).flatMap(([city, postCode, latitude, longitude, ...streets]) =>
    streets.map((street, index): PickupPoint => {
      // The second street of Kraków gets the symbol KRA2 and, with its country, the id PL-KRA2.
      const symbol = `${city.slice(0, 3).toUpperCase()}${index + 1}`;
      const point = { id: `${country}-${symbol}`, symbol, name: symbol, street, city, postCode, country, region: '' };
      // Streets have no coordinates of their own, so each is moved 0.01 degrees from the one
      // before to keep the markers apart.
      return { ...point, description: '24/7', latitude: latitude + index / 100, longitude: longitude + index / 100 };
    }),
  );
  // A large town, for lists of any length.
  if (query.trim() === '*')
    return Array.from({ length: 2000 }, (_, index) => numbered(all[index % all.length]!, index));
  return all.filter(({ symbol, street, city, postCode }) => {
    // The symbol is part of the text, so a point can also be found by typing it.
    const text = plain(`${symbol} ${street} ${city} ${postCode}`);
    return words.every((word) => text.includes(word));
  });
}

/**
 * Makes repeated points distinct by adding the running index. Poland has ten points, so index 12
 * repeats the third one as PL-WAR3-12 at "Targowa 3/12".
 */
const numbered = (point: PickupPoint, index: number): PickupPoint => ({
  ...point,
  id: `${point.id}-${index}`,
  name: `${point.symbol}-${index}`,
  street: `${point.street}/${index}`,
});
