import { expect, test } from 'vitest';
import { CrossSelling, type CrossSellingOwner } from './CrossSelling';

test('products are proposed with photos that the device still has, and only those that these suffice for', async () => {
  const price = { value: 799, currency: 'GBP' };
  const variant = { name: 'Mug', descriptionFields: [], pricesList: [], price, productGroup: 'mugs' };
  const takes = (imageSlotsNumber: number) => ({ type: 'auto', variant, imageSlots: [], imageSlotsNumber });
  const api = {
    getCrossSellingRecommendations: () => Promise.resolve({ ok: true, data: { options: [takes(2), takes(3)] } }),
  };
  const ignore = () => undefined;
  const syncedPhotos = new Map([
    ['late', { creationTime: 2 }],
    ['early', { creationTime: 1 }],
    ['deleted', { creationTime: 0 }],
  ]);
  const crossSelling = new CrossSelling({
    services: { api, storage: { updateProjectPropositions: ignore }, analytics: { logEvent: ignore } },
    photoStore: { sync: { syncedPhotos, isOnDevice: (id: string) => id !== 'deleted' } },
  } as unknown as CrossSellingOwner);
  await crossSelling.generateProposition('mug', ['deleted', 'late', 'early'], 'project');
  expect(crossSelling.projectPropositions.map(({ photoIds }) => photoIds)).toEqual([['early', 'late']]);
});
