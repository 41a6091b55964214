/*
 * Holds a project's counts against the limits of its product and returns the first problem it
 * meets, or undefined when there is none. The photo minimum comes first, then the upper page
 * limit, then the lower one, so a project that breaks several hears of one. Each problem joins a
 * translated message with a name and the numbers behind it.
 */
import { t } from '@/i18n/t';

export interface ProjectCounts {
  readonly isPrints: boolean;
  readonly photosLimits: { readonly min: number };
  readonly pagesSettings: { readonly pagesFrom?: number | null; readonly pagesTo?: number | null } | null | undefined;
  readonly numberOfUsedPhotos: number;
  readonly numberOfPages: number;
}

interface LimitProblem {
  readonly message: string;
  /** For analytics. */
  readonly name: string;
  readonly extra: object;
  readonly isHaptic?: boolean;
}

/** Why a project is too small or too large to be ordered. A product without a limit has 0 or nothing in its place. */
export function findLimitProblem(counts: ProjectCounts): LimitProblem | undefined {
  const { isPrints, photosLimits, pagesSettings, numberOfUsedPhotos, numberOfPages } = counts;
  const { min } = photosLimits;
  // With a minimum of 20 and 17 used photos, the message gets count 20 and missingPhotos 3.
  if (numberOfUsedPhotos < min) {
    return {
      message: t('photoGallery:toLittlePhotosSelectedError.text', {
        count: min,
        missingPhotos: min - numberOfUsedPhotos,
      }),
      name: 'Submit Order too little photos',
      extra: { minimumPhotosCount: min, currentPhotosCount: numberOfUsedPhotos },
      isHaptic: true,
    };
  }
  const { pagesFrom, pagesTo } = pagesSettings ?? {};
  // For prints the page limits count photos: with pagesTo 100, the 101st photo is one too many.
  const current = isPrints ? numberOfUsedPhotos : numberOfPages;
  const kind = isPrints ? 'photos' : 'pages';
  // Exactly pagesTo is still allowed.
  if (pagesTo && current > pagesTo) {
    return {
      message: t(
        isPrints ? 'editor:reachedMaximumUsedPhotosCountError.text' : 'editor:reachedMaximumPagesCountError.text',
      ),
      name: `Submit Order too many ${kind}`,
      extra: { maximumPhotosCount: pagesTo, currentPhotosCount: current },
    };
  }
  if (pagesFrom && current < pagesFrom) {
    return {
      message: t(
        isPrints ? 'editor:reachedMinimumUsedPhotosCountError.text' : 'editor:reachedMinimumPagesCountError.text',
      ),
      name: `Submit Order too little ${kind}`,
      extra: { minimumPhotosCount: pagesFrom, currentPhotosCount: current },
    };
  }
  return undefined;
}
