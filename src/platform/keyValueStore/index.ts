import { createMMKV } from 'react-native-mmkv';
import { appState } from '@/platform/appState';
import { PhoneStore } from './PhoneStore';
import type { KeyValueStores } from './types';

export type { KeyValueStore, StoredValue } from './types';

const opened = new Map<string, PhoneStore>();

export const keyValueStores: KeyValueStores = {
  load: () => Promise.resolve(),
  open(name) {
    // By default, a store of which a part is damaged is emptied.
    const store = opened.get(name) ?? new PhoneStore(createMMKV({ id: name, recoveryStrategy: 'recover-on-error' }));
    opened.set(name, store);
    return store;
  },
  flush: async (name) => [...opened].flatMap(([id, store]) => (id === (name ?? id) ? store.writeHeld() : [])),
};

// Leaving may be the end of the app, and who comes back may have made room.
appState.addListener(() => void keyValueStores.flush());
