import type { AppServices } from '@/services/AppServices';

export interface DebugStoreOwner {
  readonly services: Pick<AppServices, 'storage'>;
}

/** State of the testers' panel. There is none yet. */
export class DebugStore {
  constructor(readonly rootStore: DebugStoreOwner) {}
}
