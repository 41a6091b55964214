/*
 * Checks a stored proposition against what is there now: first that each of its photos can be
 * reached, then that its configuration still exists. The first check that fails is logged and
 * answers false. Nothing is removed here; that is left to the caller.
 */
import { log } from '@/services/errorTracking/log';
import type { AutoCreationPropositionJson } from './AutoCreationProposition';

interface Present {
  /**
   * Only `has` is needed, so a live check can stand in for a map.
   */
  readonly syncedPhotos: Pick<ReadonlyMap<string, unknown>, 'has'>;
  readonly autoCreationConfigs: readonly { readonly id: number | string }[];
}

/** Whether a proposition that was kept can still be opened. */
export const AutoCreationValidation = {
  validateProposition(
    proposition: AutoCreationPropositionJson,
    { syncedPhotos, autoCreationConfigs }: Present,
  ): boolean {
    if (!AutoCreationValidation.checkIfPhotosAreReachable(proposition, syncedPhotos)) {
      log.d('Some photos are not reachable. Removing proposition...');
      return false;
    }
    if (!AutoCreationValidation.checkIfConfigForPropositionExists(proposition, autoCreationConfigs)) {
      log.d('Config for proposition does not exist. Removing proposition...');
      return false;
    }
    return true;
  },

  // One lost photo is enough for false, even an unselected one; an empty list passes.
  checkIfPhotosAreReachable: (
    { photos }: Pick<AutoCreationPropositionJson, 'photos'>,
    syncedPhotos: Present['syncedPhotos'],
  ): boolean => photos.every(({ id }) => syncedPhotos.has(id)),

  checkIfConfigForPropositionExists: (
    { configId }: AutoCreationPropositionJson,
    configs: Present['autoCreationConfigs'],
  ): boolean => configs.some(({ id }) => id === configId),
};
