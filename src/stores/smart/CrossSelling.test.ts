import { expect, test } from 'vitest';
import { CrossSelling, type CrossSellingOwner } from './CrossSelling';

test('products are proposed with the best photos that the device still has, and only those that these suffice for', async () => {
  const price = { value: 799, currency: 'GBP' };
  const variant = { name: 'Mug', descriptionFields: [], pricesList: [], price, productGroup: 'mugs' };
  const takes = (imageSlotsNumber: number) => ({ type: 'auto', variant, imageSlots: [], imageSlotsNumber });
  const api = {
    getCrossSellingRecommendations: () => Promise.resolve({ ok: true, data: { options: [takes(2), takes(4)] } }),
  };
  const ignore = () => undefined;
  const syncedPhotos = new Map([
    ['unscored', { creationTime: 4 }],
    ['best, late', { creationTime: 3, analysis: { score: 0.9 } }],
    ['good, early', { creationTime: 2, analysis: { score: 0.8 } }],
    ['deleted', { creationTime: 1, analysis: { score: 1 } }],
  ]);
  const crossSelling = new CrossSelling({
    services: { api, storage: { updateProjectPropositions: ignore }, analytics: { logEvent: ignore } },
    photoStore: { sync: { syncedPhotos, isOnDevice: (id: string) => id !== 'deleted' } },
  } as unknown as CrossSellingOwner);
  await crossSelling.generateProposition('mug', [...syncedPhotos.keys()], 'project');
  expect(crossSelling.projectPropositions.map(({ photoIds }) => photoIds)).toEqual([['good, early', 'best, late']]);
});
