const maxSize = 1000;

/** Distances in metres that come up again within one run. The oldest go first. */
export class DistanceCache {
  private readonly distances = new Map<string, number>();

  get stats(): { size: number; maxSize: number } {
    return { size: this.distances.size, maxSize };
  }

  get(key: string, measure: () => number): number {
    const known = this.distances.get(key);
    if (known !== undefined) return known;
    const [oldest] = this.distances.size >= maxSize ? this.distances.keys() : [];
    if (oldest !== undefined) this.distances.delete(oldest);
    const distance = measure();
    this.distances.set(key, distance);
    return distance;
  }

  clear(): void {
    this.distances.clear();
  }
}
