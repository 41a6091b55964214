import { createContext, use } from 'react';
import type { RootStore } from './RootStore';

const RootStoreContext = createContext({} as RootStore);

export const RootStoreProvider = RootStoreContext.Provider;

/** The only way by which screens reach the stores and `services`. */
export const useStores = (): RootStore => use(RootStoreContext);
