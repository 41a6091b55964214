import type { PhoneFile } from '@/platform/keyValueStore/PhoneStore';

/**
 * The files of a phone's key-value stores. Each doubles its size when it is full, unless there is no `room` for that many
 * characters. Old values and removals take their part of it until the file is trimmed.
 */
export function createPhoneFiles() {
  const files = new Map<string, Map<string, string>>();
  const phone = {
    room: Infinity,
    writes: 0,
    contentOf: (id: string) => Object.fromEntries(files.get(id) ?? []),
    open({ id }: { id: string }): PhoneFile {
      const values = files.get(id) ?? new Map<string, string>();
      files.set(id, values);
      let used = 0;
      const trim = () => (used = [...values.values()].join('').length);
      const append = (length: number) => {
        phone.writes += 1;
        const needed = used + length;
        if (needed > size && needed * 2 > phone.room) return false;
        if (needed > size) size = needed * 2;
        used = needed;
        return true;
      };
      trim();
      let size = used * 2;
      return {
        getString: (key) => values.get(key),
        getAllKeys: () => [...values.keys()],
        set(key, value) {
          const text = value as string;
          if (!append(text.length)) throw new Error(`Failed to set value for key "${key}"!`);
          values.set(key, text);
        },
        remove: (key) => values.has(key) && append(1) && values.delete(key),
        clearAll() {
          values.clear();
          used = 0;
        },
        trim,
      };
    },
  };
  return phone;
}
