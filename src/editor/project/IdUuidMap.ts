/**
 * Keeps pairs of an id and a uuid in two maps, one for each direction, so that lookups are quick
 * from both sides. The maps mirror each other: each change goes through both, and no id or uuid is
 * in more than one pair.
 */
interface Pair {
  readonly id: string;
  readonly uuid: string;
}

/** Pairs in both directions, in the order in which they were last set. */
export class IdUuidMap {
  private readonly uuids = new Map<string, string>();
  private readonly ids = new Map<string, string>();

  constructor(pairs: readonly Pair[] = []) {
    for (const { id, uuid } of pairs) this.set(id, uuid);
  }

  get size(): number {
    return this.uuids.size;
  }

  /** Both leave the pairs that they were in. */
  set(id: string, uuid: string): void {
    // After a–1 and b–2, setting a–2 removes both and leaves one pair. Deleting first also moves a
    // renewed pair to the end of the order.
    this.deleteById(id);
    this.deleteByUuid(uuid);
    this.uuids.set(id, uuid);
    this.ids.set(uuid, id);
  }

  getUuid(id: string): string | undefined {
    return this.uuids.get(id);
  }

  getId(uuid: string): string | undefined {
    return this.ids.get(uuid);
  }

  hasId(id: string): boolean {
    return this.uuids.has(id);
  }

  hasUuid(uuid: string): boolean {
    return this.ids.has(uuid);
  }

  deleteById(id: string): boolean {
    const uuid = this.uuids.get(id);
    if (uuid === undefined) return false;
    this.ids.delete(uuid);
    return this.uuids.delete(id);
  }

  deleteByUuid(uuid: string): boolean {
    const id = this.ids.get(uuid);
    // Goes through `deleteById`, so that single pairs are removed from both maps in one place.
    return id !== undefined && this.deleteById(id);
  }

  clear(): void {
    this.uuids.clear();
    this.ids.clear();
  }

  toArray(): Pair[] {
    return Array.from(this.uuids, ([id, uuid]) => ({ id, uuid }));
  }
}
