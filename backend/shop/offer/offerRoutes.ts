import type { Controls } from '../../control/Controls';
import { Refusal, Router } from '../../http/Router';
import { regionOf } from '../regions';
import { buildOffer } from './buildOffer';
import { findByHash } from './catalogue';
import { deliveryDates } from './deliveryDates';

/** What the shop sells; open to guests. */
export function offerRoutes(controls: Controls): Router {
  return new Router()
    .on('GET /offer', (call) => buildOffer(regionOf(call.header('domain')), call.origin))
    .on('GET /offer/product-delivery-dates/:hash', ({ params }) => {
      const found = findByHash(params.hash ?? '');
      if (!found) throw new Refusal(404, { error: 'There is no such product.' });
      return deliveryDates(new Date(), found.product.hasExpress);
    })
    .on('GET /offer/auto-creations', () => ({ items: controls.autoCreations }));
}
