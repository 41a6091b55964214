/*
 * Creates the `DebugSmart` of the testers' panel and hands it the root store, from which it takes
 * storage and photos.
 */
import { makeAutoObservable } from 'mobx';
import { DebugSmart, type DebugSmartOwner } from './DebugSmart';

export type DebugStoreOwner = DebugSmartOwner;

/** State of the testers' panel. */
export class DebugStore {
  readonly debugSmart: DebugSmart;

  constructor(readonly rootStore: DebugStoreOwner) {
    this.debugSmart = new DebugSmart(rootStore);
    makeAutoObservable(this, { rootStore: false });
  }
}
