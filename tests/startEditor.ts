import { runInAction } from 'mobx';
import { vi } from 'vitest';
import type { startTestBackend } from '../backend/testBackend';
import { buildOffer } from '../backend/shop/offer/buildOffer';
import { regionOf } from '../backend/shop/regions';
// Loaded ahead: on a busy machine it takes longer than a test may.
import '@/editor/bridge/engineSide';
import { installTexts } from '@/i18n/t';
import { device } from '@/platform/device';
import { Env } from '@/services/config/Env';
import { AuthToken } from '@/services/storage/AuthToken';
import { Offer } from '@/stores/offer/Offer';
import type { OfferResponse } from '@/stores/offer/OfferValidatorUtil';
import { Photo } from '@/stores/photo/Photo';
import { asset } from '@/stores/photo/testPhotos';
import { RootStore } from '@/stores/RootStore';
import { openRemotePage } from './editorBackend';
import { answer, fakeServices } from './fakeServices';

type Backend = Awaited<ReturnType<typeof startTestBackend>>;

/** All stores of the app with the local back end behind the editor, a signed-in customer and photos on the phone. */
export async function startEditor(backend: Backend, photoCount: number) {
  await installTexts('en', 'quillmere');
  Object.assign(Env, { YOL_API_URL: `${backend.origin}/editor` });
  const headers = await backend.signIn();
  const getTarnwellSessionId = async () => {
    const { body } = await backend.send<{ session_id: string }>('GET', '/shop/tarnwell/login', undefined, headers);
    return answer({ sessionId: body.session_id });
  };
  vi.spyOn(device, 'getPreferredRegions').mockReturnValue([]);
  const getFromUrl = async (url: string) => answer(await (await fetch(url)).json());
  const services = fakeServices({ getTarnwellSessionId, getFromUrl });
  const stores = new RootStore(services);
  const { authStore, photoStore, offerStore, editorStore } = stores;
  const offer = new Offer(buildOffer(regionOf('gb'), backend.origin) as OfferResponse, services.errorTracking);
  runInAction(() => {
    authStore.authToken = new AuthToken({ accessToken: 'a', refreshToken: 'r', tokenType: 't', expiresAt: 1 });
    offerStore.offer = offer;
    for (let number = 1; number <= photoCount; number += 1) {
      const id = String(number);
      photoStore.sync.syncedPhotos.set(id, new Photo(asset(id, number % 3 ? {} : { width: 3000, height: 4000 })));
    }
  });
  await openRemotePage(backend, (await editorStore.bridge.init()).st);
  return { stores, services, offer };
}
