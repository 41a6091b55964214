import { type Asset, type AssetsOptions, getAssetsAsync, type PagedInfo } from 'expo-media-library/legacy';

/** How many photos have been read of those with a capture time and of the others, and how many there are. */
interface Place {
  readonly timed: number;
  readonly untimed: number;
  readonly timedCount: number;
  readonly untimedCount: number;
}

const start: Place = { timed: 0, untimed: 0, timedCount: Infinity, untimedCount: Infinity };
/** The first moment that dates know. A photo without a capture time is not later than that either. */
const longAgo = -8.64e15;

/**
 * A page of an album on Android, which sorts pictures that no camera took, such as those that came with a message,
 * behind all others. Both kinds are read side by side here, and these take the place that the time of their file gives.
 */
export async function readNewestFirst(options: AssetsOptions & { readonly first: number }): Promise<PagedInfo<Asset>> {
  const from = options.after ? (JSON.parse(options.after as string) as Place) : start;
  const [timed, all] = await Promise.all([
    from.timed < from.timedCount
      ? getAssetsAsync({
          ...options,
          after: String(from.timed),
          createdAfter: longAgo,
          sortBy: [['creationTime', false]],
        })
      : undefined,
    from.untimed < from.untimedCount
      ? getAssetsAsync({
          ...options,
          after: String(from.untimed),
          // Those without one come first.
          sortBy: [
            ['creationTime', true],
            ['modificationTime', false],
          ],
        })
      : undefined,
  ]);
  const timedCount = timed?.totalCount ?? from.timedCount;
  const untimedCount = all ? all.totalCount - timedCount : from.untimedCount;
  const untimed = all?.assets.slice(0, Math.max(untimedCount - from.untimed, 0)) ?? [];

  const page = [
    ...(timed?.assets ?? []).map((asset) => ({ asset, time: asset.creationTime, isTimed: true })),
    ...untimed.map((asset) => ({ asset, time: asset.modificationTime, isTimed: false })),
  ]
    .sort((a, b) => b.time - a.time)
    .slice(0, options.first);
  const timedInPage = page.filter(({ isTimed }) => isTimed).length;
  const next: Place = {
    timed: from.timed + timedInPage,
    untimed: from.untimed + page.length - timedInPage,
    timedCount,
    untimedCount,
  };
  return {
    assets: page.map(({ asset }) => asset),
    hasNextPage: next.timed < timedCount || next.untimed < untimedCount,
    endCursor: JSON.stringify(next),
    totalCount: timedCount + untimedCount,
  };
}
