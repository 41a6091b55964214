/** Field values that an element must equal, all of them. */
export type FieldValues<T> = { readonly [K in keyof T]?: T[K] };

/** The ordered list of every engine document, with look-ups by key field. Stored as a plain JSON list. */
export class BindArray<T> implements Iterable<T> {
  private items: T[];

  constructor(
    items: Iterable<T> = [],
    /** The field that `getByKey` and `findIndex` compare. */
    public keyString = 'id',
  ) {
    this.items = Array.from(items);
  }

  get length(): number {
    return this.items.length;
  }

  set length(length: number) {
    this.items.length = length;
  }

  get(index: number): T | undefined {
    return this.items[index];
  }

  set(index: number, item: T): void {
    this.items[index] = item;
  }

  last(): T | undefined {
    return this.items[this.items.length - 1];
  }

  getByKey(key: unknown): T | undefined {
    return this.items[this.findIndex(key)];
  }

  /** The position of the element with this key, -1 without one. Takes a key, not a function. */
  findIndex(key: unknown): number {
    const { keyString } = this;
    return this.items.findIndex((item) => fieldOf(item, keyString) === key);
  }

  findWhere(values: FieldValues<T>): T | undefined {
    return this.items[this.findIndexWhere(values)];
  }

  findIndexWhere(values: FieldValues<T>): number {
    const entries = Object.entries(values);
    return this.items.findIndex((item) => hasValues(item, entries));
  }

  pluck<K extends keyof T>(field: K): T[K][] {
    return this.items.map((item) => item[field]);
  }

  indexOf(item: T): number {
    return this.items.indexOf(item);
  }

  includes(item: T): boolean {
    return this.items.includes(item);
  }

  some(test: (item: T, index: number) => boolean): boolean {
    return this.items.some((item, index) => test(item, index));
  }

  every(test: (item: T, index: number) => boolean): boolean {
    return this.items.every((item, index) => test(item, index));
  }

  find<S extends T>(test: (item: T, index: number) => item is S): S | undefined;
  find(test: (item: T, index: number) => boolean): T | undefined;
  find(test: (item: T, index: number) => boolean): T | undefined {
    return this.items.find((item, index) => test(item, index));
  }

  /** The visitor may remove elements: every element that the list held at the start is visited once. */
  forEach(visit: (item: T, index: number) => void): void {
    this.toArray().forEach((item, index) => visit(item, index));
  }

  map<R>(convert: (item: T, index: number) => R): R[] {
    return this.items.map((item, index) => convert(item, index));
  }

  filter<S extends T>(test: (item: T, index: number) => item is S): S[];
  filter(test: (item: T, index: number) => boolean): T[];
  filter(test: (item: T, index: number) => boolean): T[] {
    return this.items.filter((item, index) => test(item, index));
  }

  reduce<R>(combine: (result: R, item: T, index: number) => R, initial: R): R {
    return this.items.reduce((result, item, index) => combine(result, item, index), initial);
  }

  toArray(): T[] {
    return this.items.slice();
  }

  [Symbol.iterator](): Iterator<T> {
    return this.items[Symbol.iterator]();
  }

  push(...items: T[]): void {
    this.pushArray(items);
  }

  pushArray(items: Iterable<T>): void {
    // A copy first: a list may be appended to itself.
    for (const item of Array.from(items)) this.items.push(item);
  }

  unshift(...items: T[]): void {
    this.items.unshift(...items);
  }

  /** As on plain lists: without a count it takes everything from `start`, a negative count takes nothing. */
  splice(start: number, count?: number, ...items: T[]): T[] {
    return count === undefined ? this.items.splice(start) : this.items.splice(start, count, ...items);
  }

  slice(start?: number, end?: number): T[] {
    return this.items.slice(start, end);
  }

  shift(): T | undefined {
    return this.items.shift();
  }

  remove(item: T): void {
    const index = this.items.indexOf(item);
    if (index >= 0) this.items.splice(index, 1);
  }

  removeWhere(values: FieldValues<T>): void {
    const entries = Object.entries(values);
    this.items = this.items.filter((item) => !hasValues(item, entries));
  }

  /** Moves the element to the position; those in between shift by one. */
  move(item: T, index: number): void {
    const from = this.items.indexOf(item);
    if (from < 0) return;
    this.items.splice(from, 1);
    this.items.splice(index, 0, item);
  }

  sort(compare?: (a: T, b: T) => number): this {
    this.items.sort(compare);
    return this;
  }

  clear(): void {
    this.items.length = 0;
  }

  toJSON(): T[] {
    return this.items;
  }
}

function fieldOf(item: unknown, field: string): unknown {
  return (item as Record<string, unknown> | null | undefined)?.[field];
}

function hasValues(item: unknown, entries: readonly [string, unknown][]): boolean {
  return entries.every(([field, value]) => fieldOf(item, field) === value);
}
