/*
 * Builds a proposition from the fixed sample and the synced photos, and hands it to the store.
 */
import { randomUUID } from '@/platform/randomUUID';
import { toast } from '@/platform/toast';
import type { AutoCreation } from '@/stores/smart/AutoCreation';
import type { AutoCreationPropositionJson } from '@/stores/smart/AutoCreationProposition';
import { SAMPLE_AUTO_CREATION_PROPOSITION } from './sampleProposition';

const fewestPhotos = 50;
const mostPhotos = 500;

/** Of the photos that the app has known the longest. Null, with a message, when there are too few. */
export function addSampleProposition(
  autoCreation: Pick<AutoCreation, 'addAutoCreationProposition'>,
  syncedPhotos: ReadonlyMap<string, unknown>,
) {
  // Exactly 50 photos are enough; with 49 nothing is added.
  if (syncedPhotos.size < fewestPhotos) {
    toast.show({ type: 'error', text1: 'Masz zamało z synchronizowanych zdjęć' });
    return null;
  }
  // A Map keeps the order of insertion, so the slice takes the earliest entries: of 800 the first
  // 500. Each photo is selected at random, about half of them.
  const photos = [...syncedPhotos.keys()].slice(0, mostPhotos).map((id) => ({
    id,
    isDuplicated: false,
    isSelected: Math.random() > 0.5,
    isUtility: false,
    time: 0,
    score: 0,
  }));
  // The fresh id lets several samples stand side by side and be removed one by one.
  const proposition = { ...SAMPLE_AUTO_CREATION_PROPOSITION, id: randomUUID(), photos };
  autoCreation.addAutoCreationProposition(proposition satisfies AutoCreationPropositionJson);
  return proposition;
}
