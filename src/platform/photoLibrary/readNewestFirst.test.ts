import { beforeEach, expect, test, vi } from 'vitest';
import { readNewestFirst } from './readNewestFirst';

interface Question {
  readonly first: number;
  readonly after: string;
  readonly createdAfter?: number;
  readonly sortBy: readonly ['creationTime' | 'modificationTime', boolean][];
}
interface Row {
  readonly id: string;
  readonly taken: number | null;
  readonly modified: number;
}

const phone = vi.hoisted(() => ({ rows: [] as Row[], questions: 0 }));

/** As SQL sorts and compares: what is missing comes before everything, and is after nothing. */
vi.mock('expo-media-library/legacy', () => ({
  async getAssetsAsync({ first, after, createdAfter = -Infinity, sortBy }: Question) {
    phone.questions += 1;
    const { rows } = phone;
    const found = createdAfter === -Infinity ? rows : rows.filter(({ taken }) => (taken ?? -Infinity) > createdAfter);
    const compare = (a: Row, b: Row) => {
      for (const [key, isAscending] of sortBy) {
        const column = key === 'creationTime' ? 'taken' : 'modified';
        const [one, other] = [a[column] ?? -Infinity, b[column] ?? -Infinity];
        if (one !== other) return one < other === isAscending ? -1 : 1;
      }
      return 0;
    };
    const assets = found.toSorted(compare).slice(Number(after), Number(after) + first);
    return {
      assets: assets.map(({ id, taken, modified }) => ({ id, creationTime: taken ?? 0, modificationTime: modified })),
      totalCount: found.length,
    };
  },
}));

beforeEach(() => void (phone.questions = 0));

async function readAll(first: number) {
  const ids: string[] = [];
  for (let after: string | undefined; ;) {
    const page = await readNewestFirst({ first, after });
    expect(page.totalCount).toBe(phone.rows.length);
    ids.push(...page.assets.map(({ id }) => id));
    if (!page.hasNextPage) return ids;
    after = page.endCursor;
  }
}

test('photos come by the time they were taken, or else by that of their file, whatever the library holds', async () => {
  let seed = 1;
  const random = (limit: number) => (seed = (seed * 48_271) % 2_147_483_647) % limit;
  for (let round = 0; round < 300; round += 1) {
    const share = random(11);
    // All times differ, and some lie before 1970.
    phone.rows = Array.from({ length: random(40) }, (_, index) => {
      const time = (random(200) - 50) * 100 + index + 0.5;
      return { id: `${index}`, taken: random(10) < share ? time : null, modified: random(10) ? time : time + 5000 };
    });
    const newestFirst = phone.rows.toSorted((a, b) => (b.taken ?? b.modified) - (a.taken ?? a.modified));
    expect(await readAll(1 + random(12))).toEqual(newestFirst.map(({ id }) => id));
  }
});

test('a library of camera photos is asked as often as it has pages, and once more', async () => {
  phone.rows = Array.from({ length: 20 }, (_, index) => ({ id: `${index}`, taken: index + 1, modified: 0 }));
  await readAll(5);
  expect(phone.questions).toBe(5);
});
