/*
 * Runs CrossSelling on hand-made services, with the storage held in one variable, and follows one
 * project through making, hiding and removing propositions until a hidden one returns. The steps
 * build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { CrossSelling, type CrossSellingOwner } from './CrossSelling';

test('products are proposed with the best photos that the device still has, and only while these suffice', async () => {
  const price = { value: 799, currency: 'GBP' };
  const variant = { name: 'Mug', descriptionFields: [], pricesList: [], price, productGroup: 'mugs' };
  // With three photos left on the device, the template for 2 gives a proposition and the one for 4
  // doesn't.
  const takes = (imageSlotsNumber: number) => ({ type: 'auto', variant, imageSlots: [], imageSlotsNumber });
  const api = {
    getCrossSellingRecommendations: () => Promise.resolve({ ok: true, data: { options: [takes(2), takes(4)] } }),
  };
  const ignore = () => undefined;
  let stored: readonly object[] = [];
  const storage = {
    getProjectPropositions: () => stored,
    updateProjectPropositions: (propositions: readonly object[]) => (stored = propositions),
  };
  // Listed neither by score nor by time, so the expected order can only come from sorting. The
  // deleted photo has the highest score and would be chosen if it weren't left out.
  const syncedPhotos = new Map([
    ['unscored', { creationTime: 4 }],
    ['best, late', { creationTime: 3, analysis: { score: 0.9 } }],
    ['good, early', { creationTime: 2, analysis: { score: 0.8 } }],
    ['deleted', { creationTime: 1, analysis: { score: 1 } }],
  ]);
  const deleted = new Set(['deleted']);
  const crossSelling = new CrossSelling({
    services: { api, storage, analytics: { logEvent: ignore } },
    cartStore: { orders: [{ uuid: 'project' }], markCrossSellingPageAsVisited: ignore },
    smartStore: { renewVariant: ignore },
    photoStore: { sync: { syncedPhotos, isOnDevice: (id: string) => !deleted.has(id) } },
  } as unknown as CrossSellingOwner);
  const getPhotoIds = () => crossSelling.projectPropositions.map(({ photoIds }) => photoIds);
  await crossSelling.generateProposition('mug', [...syncedPhotos.keys()], 'project');
  expect(getPhotoIds()).toEqual([['good, early', 'best, late']]);

  // One photo of the two needed is left, so the proposition is hidden but stays stored.
  deleted.add('best, late');
  crossSelling.loadSavedPropositionsAndClearThemFromObsolete();
  expect(getPhotoIds()).toEqual([]);
  // It was only out of reach, also while something else was ordered.
  await crossSelling.generateProposition('mug', ['good, early', 'unscored'], 'project');
  expect(getPhotoIds()).toEqual([['good, early', 'unscored']]);
  // Removes the visible proposition only; the hidden one must outlast this write and return below.
  crossSelling.removeProjectFromPropositions(crossSelling.projectPropositions[0]!.id);
  deleted.clear();
  crossSelling.loadSavedPropositionsAndClearThemFromObsolete();
  expect(getPhotoIds()).toEqual([['good, early', 'best, late']]);
});
