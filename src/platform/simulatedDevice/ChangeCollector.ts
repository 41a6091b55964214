import type { LibraryChange, PhotoAsset } from '@/platform/photoLibrary/types';

/** Every event makes the app read all albums again, so what happens within this time becomes one. Milliseconds. */
const collectingTime = 250;

type Kind = 'inserted' | 'updated' | 'deleted';

export class ChangeCollector {
  private readonly changes = new Map<string, Kind>();
  private isWhole = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly getAsset: (id: string) => PhotoAsset | undefined,
    private readonly emit: (change: LibraryChange) => void,
  ) {}

  add(id: string, kind: Kind): void {
    const before = this.changes.get(id);
    if (before === 'inserted' && kind === 'deleted') this.changes.delete(id);
    else if (before === 'inserted' && kind === 'updated') return;
    // Gone and back within one event: those who know the photo have to read it again.
    else this.changes.set(id, before === 'deleted' && kind === 'inserted' ? 'updated' : kind);
    this.start();
  }

  /** The next event asks for a reading of the whole library. */
  addWhole(): void {
    this.isWhole = true;
    this.start();
  }

  private start(): void {
    this.timer ??= setTimeout(() => this.flush(), collectingTime);
  }

  private flush(): void {
    const [changes, isWhole] = [[...this.changes], this.isWhole];
    this.changes.clear();
    this.isWhole = false;
    this.timer = undefined;
    if (isWhole) return this.emit({ hasIncrementalChanges: false });

    const idsOf = (kind: Kind) => changes.filter(([, its]) => its === kind).map(([id]) => id);
    const assetsOf = (kind: Kind) => idsOf(kind).flatMap((id) => this.getAsset(id) ?? []);
    const change = {
      insertedAssets: assetsOf('inserted'),
      updatedAssets: assetsOf('updated'),
      deletedAssets: idsOf('deleted').map((id) => ({ id })),
    };
    if (Object.values(change).some((list) => list.length)) this.emit({ hasIncrementalChanges: true, ...change });
  }
}
