import { makeAutoObservable } from 'mobx';
import type { Brand } from '@/common/Brand';
import { isRegion, Region } from '@/common/Region';
import { reloadApp } from '@/platform/appReload';
import { device } from '@/platform/device';
import { otherPages } from '@/platform/otherPages';
import type { AppServices } from '@/services/AppServices';
import { Env } from '@/services/config/Env';
import { RegionConfig, type RegionRecord } from '@/services/config/RegionConfig';
import { regionRecords } from './regionRecords';

export interface RegionStoreOwner {
  readonly services: Pick<AppServices, 'storage' | 'analytics'>;
  readonly authStore: { signOut(options: { blockAppReload: boolean }): boolean };
  readonly myProjectsStore: {
    readonly _localProjectsMeta: readonly { readonly projectId: string }[];
    removeLocalProject(projectId: string): void;
    keepOpenProject(): Promise<unknown>;
    stopKeepingOpenProject(): void;
  };
  readonly isBackgroundRun: boolean;
}

/** The sales region. It decides the shop, the language and the prices. */
export class RegionStore {
  private readonly records: Partial<Record<Region, RegionRecord>> = regionRecords[Env.FLAVOR as Brand] ?? {};
  private _activeRegion: Region;

  constructor(readonly rootStore: RegionStoreOwner) {
    const { DEFAULT_REGION } = Env;
    if (!isRegion(DEFAULT_REGION) || !this.records[DEFAULT_REGION]) {
      throw new Error(
        'No available regions found or default region is not in the list of available regions. Check the regions config and flavor env.',
      );
    }
    this._activeRegion = DEFAULT_REGION;
    makeAutoObservable<this, 'records'>(this, { rootStore: false, records: false }, { autoBind: true });

    const stored = rootStore.services.storage.getActiveRegion();
    // The code may have been stored by an edition that sells there.
    if (stored && this.records[stored]) this._activeRegion = stored;
    else this.setInitialRegion();
    this.loadRegionConfig(false);
    if (!rootStore.isBackgroundRun) otherPages.onMessage('region', () => this.followRegion());
  }

  get activeRegion(): Region {
    return this._activeRegion;
  }

  get availableRegions(): Region[] {
    return Object.keys(this.records).filter(isRegion);
  }

  /** The texts, prices and projects of a region fit no other, so the app starts anew. */
  changeActiveRegion(region: Region): void {
    if (!this.records[region]) throw new Error(`Region ${region} is not available`);
    if (region === this._activeRegion) return;

    const { authStore, myProjectsStore, services } = this.rootStore;
    // Their numbers mean other places there.
    services.storage.deleteDeliveryPickupPoints();
    if (this.isUserSignedIn()) {
      void myProjectsStore.keepOpenProject();
      authStore.signOut({ blockAppReload: true });
    } else {
      myProjectsStore.stopKeepingOpenProject();
      // The ids first: each removal shortens the list.
      const ids = myProjectsStore._localProjectsMeta.map(({ projectId }) => projectId);
      ids.forEach((id) => myProjectsStore.removeLocalProject(id));
    }

    this.setActiveRegion(region);
    this.loadRegionConfig();
    otherPages.tell('region');
    void reloadApp();
  }

  setInitialRegion(): void {
    this.setActiveRegion(this.chooseInitialRegion());
  }

  loadRegionConfig(notify = true): void {
    Object.assign(RegionConfig, this.records[this._activeRegion]);
    if (notify) this.rootStore.services.analytics.setRegion();
  }

  isUserSignedIn(): boolean {
    return this.rootStore.services.storage.getAuthToken() !== null;
  }

  hasUserAnyProject(): boolean {
    const { storage } = this.rootStore.services;
    return storage.getLocalProjectsMeta().length > 0 || storage.getAddedToCartProjects().length > 0;
  }

  /** Another page changed the region, and with it the shop whose texts and prices this one still shows. */
  private followRegion(): void {
    if (this.rootStore.services.storage.getActiveRegion() === this._activeRegion) return;
    this.rootStore.myProjectsStore.stopKeepingOpenProject();
    void reloadApp();
  }

  private chooseInitialRegion(): Region {
    // Those who used the app before it knew regions were all served from Poland.
    if (this.isUserSignedIn() || this.hasUserAnyProject()) return Region.PL;
    const local = device.getPreferredRegions()[0]?.toLowerCase();
    return isRegion(local) && this.records[local] ? local : this._activeRegion;
  }

  private setActiveRegion(region: Region): void {
    this._activeRegion = region;
    this.rootStore.services.storage.saveActiveRegion(region);
  }
}
