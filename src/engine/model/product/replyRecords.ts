/** A parsed JSON object of a back-end reply. */
export type ReplyRecord = Record<string, unknown>;

/** A new record with exactly these keys. A key the source lacks is there without a value, which readers take as absent. */
export function pickKeys(source: ReplyRecord, keys: readonly string[]): ReplyRecord {
  return Object.fromEntries(keys.map((key) => [key, Object.hasOwn(source, key) ? source[key] : undefined]));
}

export function isRecord(value: unknown): value is ReplyRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Checks one part of a reply; `name` says in the error which part was wrong. */
export function requireRecord(value: unknown, name: string): ReplyRecord {
  if (!isRecord(value)) throw new Error(`The editor's reply has no record "${name}"`);
  return value;
}

/** As `requireRecord`, for a list. */
export function requireList(value: unknown, name: string): unknown[] {
  if (!Array.isArray(value)) throw new Error(`The editor's reply has no list "${name}"`);
  return value;
}

/** Reshapes a part that a reply may leave out; such a part becomes null. */
export function reshapeOrNull(value: unknown, reshape: (part: ReplyRecord) => ReplyRecord): ReplyRecord | null {
  return isRecord(value) ? reshape(value) : null;
}
