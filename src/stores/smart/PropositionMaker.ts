/*
 * Turns photos into propositions for one configuration, in one of two ways. `baseAutoCreation`
 * parts them by date and place and may make several; `advancedAutoCreation` sends them through the
 * rules and makes one at most. Both end in `propose`, which thins out near duplicates, has the
 * photos marked, names the result and hands it to `keep`. The parts are worked through one after
 * another, and each passes on the latest proposition.
 */
import { randomUUID } from '@/platform/randomUUID';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import type { AppServices } from '@/services/AppServices';
import type { AutoCreationConfig } from './AutoCreationConfig';
import type { AutoCreationPropositionJson, PropositionPhoto } from './AutoCreationProposition';
import { AutoCreationUtil } from './picking/AutoCreationUtil';
import type { CreationPhoto } from './picking/CreationPhoto';
import { evaluateCondition, type RuleTools } from './picking/evaluateRule';
import { PhotoChunker } from './picking/PhotoChunker';

export interface MakerOwner {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
  readonly photoStore: {
    isPhotoSelectable(photo: CreationPhoto): boolean;
    locatePhotos(photos: readonly CreationPhoto[]): Promise<CreationPhoto[]>;
    scorePhotos(photos: readonly CreationPhoto[]): Promise<CreationPhoto[]>;
  };
}

/**
 * Its answer, not the proposition handed in, is what the maker passes on as the latest.
 */
type KeepProposition = (proposition: AutoCreationPropositionJson) => AutoCreationPropositionJson;

/** In seconds. Of photos taken closer together only the best one counts. */
const duplicateThreshold = 60;

/** Makes propositions for one configuration from photos that none of its propositions holds yet. */
export class PropositionMaker implements RuleTools<CreationPhoto> {
  readonly photoChunker = new PhotoChunker();

  constructor(
    private readonly owner: MakerOwner,
    private readonly keep: KeepProposition,
  ) {}

  /** Parts the photos by time and place; each part may give a proposition. Answers the last one, or the given. */
  async baseAutoCreation(
    photos: readonly CreationPhoto[],
    config: AutoCreationConfig,
    last: AutoCreationPropositionJson | null,
  ): Promise<AutoCreationPropositionJson | null> {
    const conditions = config.recommendationConditions;
    const sorted = this.photoChunker.sortPhotosByTime(photos);
    let latest = last;
    for (const dateChunk of this.photoChunker.createDateChunks(sorted, conditions)) {
      // Photos that can't be selected are dropped only now, so they still count when the dates are
      // parted.
      const usable = dateChunk.filter((photo) => this.owner.photoStore.isPhotoSelectable(photo));
      // Photos are located only if the configuration asks for places; otherwise the whole date
      // chunk is one part.
      const chunks = conditions.locationIsRequired
        ? this.photoChunker.chunkByLocationOnly(await this.ensurePhotosHaveLocation(usable), conditions)
        : [usable];
      for (const chunk of chunks) {
        // The score must lie above the minimum: with 0.5 a photo of exactly 0.5 falls out. Utility
        // photos go whatever their score. A missing minimum lets none through, since comparing
        // with undefined is false.
        const scored = conditions.scoringIsRequired
          ? (await this.analyzePhotos(chunk)).filter(
              ({ analysis }) => !analysis.utility && analysis.score > conditions.minScoringValue,
            )
          : chunk;
        latest = await this.propose(scored, config, latest);
      }
    }
    return latest;
  }

  /** Sends all photos through the configuration's rules; what comes out may give one proposition. */
  async advancedAutoCreation(
    photos: readonly CreationPhoto[],
    config: AutoCreationConfig,
    last: AutoCreationPropositionJson | null,
  ): Promise<AutoCreationPropositionJson | null> {
    const usable = photos.filter((photo) => this.owner.photoStore.isPhotoSelectable(photo));
    const { recommendationRules: rules } = config;
    // Without rules all usable photos go on to `propose`.
    return this.propose(rules ? await evaluateCondition(rules, usable, this) : usable, config, last);
  }

  ensurePhotosHaveLocation(photos: readonly CreationPhoto[]): Promise<CreationPhoto[]> {
    return this.owner.photoStore.locatePhotos(photos);
  }

  analyzePhotos(photos: readonly CreationPhoto[]): Promise<CreationPhoto[]> {
    return this.owner.photoStore.scorePhotos(photos);
  }

  /** A burst is one group, however long it lasts. */
  filterDuplicates(photos: readonly CreationPhoto[]): CreationPhoto[] {
    const best = new Set<CreationPhoto>();
    let last: CreationPhoto | undefined;
    let bestOfGroup: CreationPhoto | undefined;
    for (const photo of this.photoChunker.sortPhotosByTime(photos)) {
      // Measured from the photo before, not from the best one: shots at 0, 50 and 100 seconds are
      // one group, though the first and last are 100 seconds apart. The first photo has none
      // before it and opens a group.
      const pause = last ? AutoCreationUtil.calculateTimeDifference(last.creationTime, photo.creationTime) : Infinity;
      // Set before the `continue` below, so that a photo that is passed over still carries the
      // burst on.
      last = photo;
      if (bestOfGroup && pause < duplicateThreshold) {
        // On equal scores the one met first stays: of 0.4, 0.7 and 0.7 the second replaces the
        // first, and the third is passed over.
        if (photo.analysis.score <= bestOfGroup.analysis.score) continue;
        best.delete(bestOfGroup);
      }
      best.add((bestOfGroup = photo));
    }
    // Filters the list that was given, so the result keeps the caller's order, not that of time.
    return photos.filter((photo) => best.has(photo));
  }

  /**
   * Answers `last` if nothing came of these photos, so a barren part doesn't wipe out an earlier
   * proposition.
   */
  private async propose(
    photos: readonly CreationPhoto[],
    config: AutoCreationConfig,
    last: AutoCreationPropositionJson | null,
  ): Promise<AutoCreationPropositionJson | null> {
    const proposition = await this.createProjectPropositionFromChunk(this.filterDuplicates(photos), config);
    return proposition ? this.keep(proposition) : last;
  }

  private async createProjectPropositionFromChunk(
    photos: readonly CreationPhoto[],
    config: AutoCreationConfig,
  ): Promise<AutoCreationPropositionJson | null> {
    const { projectMinImageCount } = config.recommendationConditions;
    // The check for an empty list is needed on its own: a missing minimum makes the second
    // comparison false.
    if (!photos.length || photos.length < projectMinImageCount) return null;
    const entries = AutoCreationUtil.markSelectedPhotos(photos, config);
    // The minimum counts again for the chosen photos alone: 25 photos of which 18 are chosen give
    // nothing if 20 are needed.
    const chosen = entries.filter(({ isSelected, isDuplicated }) => isSelected && !isDuplicated);
    // Without all its numbers a configuration chooses none.
    if (!chosen.length || chosen.length < projectMinImageCount) return null;
    const proposition = createAutoCreationPropositionResponse(entries, config);
    // The name comes last, as it may cost a request, and is asked for under the new proposition's
    // id.
    return { ...proposition, name: await this.getNameForProjectProposition(proposition.id, photos, config) };
  }

  private async getNameForProjectProposition(
    id: string,
    photos: readonly CreationPhoto[],
    config: AutoCreationConfig,
  ): Promise<string> {
    if (!config.recommendationConditions.locationIsRequired) return config.nameAfter('');
    const photosCoordinates = photos.flatMap(({ location }) =>
      location?.latitude && location.longitude ? [location] : [],
    );
    // Without coordinates there is no request, and the name does without a place.
    return config.nameAfter(photosCoordinates.length ? await this.getPlaceName({ id, photosCoordinates }) : '');
  }

  /**
   * A refused answer or a missing label gives an empty place, so the proposition is still made,
   * under a name without one.
   */
  private async getPlaceName(photos: { id: string; photosCoordinates: readonly unknown[] }): Promise<string> {
    const { api, errorTracking } = this.owner.services;
    const response = await api.getLocationNameForProjectProposition({ projectPropositions: [photos] });
    if (response.ok) return response.data?.projectPropositions?.[0]?.geoLocalization?.label ?? '';
    ErrorHandler.handleApiProblem(response, errorTracking, {
      showToastOnExpectedError: false,
      showToastOnUnexpectedError: false,
    });
    return '';
  }
}

/**
 * Takes all entries, also those not chosen, which are offered beside the project. The name is left
 * to the caller.
 */
const createAutoCreationPropositionResponse = (
  photos: readonly PropositionPhoto[],
  { variant, id: configId, thumbnailUrl, imageSlots, product }: AutoCreationConfig,
): AutoCreationPropositionJson => ({
  id: randomUUID(),
  photos,
  variant: variant.toServerJSON(),
  configId,
  thumbnailUrl,
  ratio: 1,
  imageSlots,
  used: false,
  product: product.toServerJSON(),
});
