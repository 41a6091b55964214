import type { Controls } from '../../control/Controls';
import { fieldsOf, Refusal, Router } from '../../http/Router';
import { regionOf } from '../regions';
import { buildOffer } from './buildOffer';
import { findByHash } from './catalogue';
import { recommendations, sampleAutoCreations } from './creations';
import { deliveryDates } from './deliveryDates';
import { type Coordinates, placeName } from './places';

/** What the shop sells; open to guests. */
export function offerRoutes(controls: Controls): Router {
  return new Router()
    .on('GET /offer', (call) => buildOffer(regionOf(call.header('domain')), call.origin))
    .on('GET /offer/product-delivery-dates/:hash', ({ params }) => {
      const found = findByHash(params.hash ?? '');
      if (!found) throw new Refusal(404, { error: 'There is no such product.' });
      return deliveryDates(new Date(), found.product.hasExpress);
    })
    .on('GET /offer/recommendations/variant/:hash', (call) => ({
      options: recommendations(call.params.hash ?? '', regionOf(call.header('domain')), call.origin),
    }))
    .on('GET /offer/auto-creations', (call) => {
      const { autoCreations } = controls;
      const isSample = autoCreations === 'sample';
      return {
        items: isSample ? sampleAutoCreations(regionOf(call.header('domain')), call.origin, new Date()) : autoCreations,
      };
    })
    .on('POST /geo-localization/batch-reverse', (call) => {
      const { projectPropositions } = fieldsOf<{
        projectPropositions: { id: unknown; photosCoordinates: Coordinates[] }[];
      }>(call);
      return {
        projectPropositions: projectPropositions.map(({ id, photosCoordinates }) => ({
          id,
          geoLocalization: { label: placeName(photosCoordinates) },
        })),
      };
    });
}
