import { reaction, untracked } from 'mobx';

/**
 * Calls back whenever the value is another one than now. A plain reaction that begins within an action looks at the
 * value only when the action ends, and misses what the rest of it does.
 */
export function followChanges<T>(read: () => T, onChange: () => void): () => void {
  let known = untracked(read);
  return reaction(
    read,
    (value) => {
      if (value === known) return;
      known = value;
      onChange();
    },
    { fireImmediately: true },
  );
}
